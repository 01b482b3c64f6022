import { promisify } from 'node:util';
import { crc32, deflateRaw } from 'node:zlib';

export type ArchiveFile = { name: string; data: Buffer };

const deflated = promisify(deflateRaw);

const DEFLATED = 8;
const VERSION = 20;
const NAMES_ARE_UTF8 = 0x800;

/** Dates and times as the format keeps them: years from 1980, seconds in twos. */
const packedDate = (at: Date) =>
  ((at.getUTCFullYear() - 1980) << 9) | ((at.getUTCMonth() + 1) << 5) | at.getUTCDate();
const packedTime = (at: Date) =>
  (at.getUTCHours() << 11) | (at.getUTCMinutes() << 5) | (at.getUTCSeconds() >> 1);

const record = (signature: number, ...fields: [value: number, bytes: 2 | 4][]) => {
  const bytes = Buffer.alloc(4 + fields.reduce((sum, [, size]) => sum + size, 0));
  bytes.writeUInt32LE(signature);
  let place = 4;
  for (const [value, size] of fields) {
    bytes.writeUIntLE(value, place, size);
    place += size;
  }
  return bytes;
};

export const zip = async (files: ArchiveFile[], at: Date) => {
  const entries: Buffer[] = [];
  const directory: Buffer[] = [];
  let offset = 0;
  for (const { name, data } of files) {
    const packed = await deflated(data);
    const nameBytes = Buffer.from(name);
    const shared: [number, 2 | 4][] = [
      [VERSION, 2],
      [NAMES_ARE_UTF8, 2],
      [DEFLATED, 2],
      [packedTime(at), 2],
      [packedDate(at), 2],
      [crc32(data), 4],
      [packed.length, 4],
      [data.length, 4],
      [nameBytes.length, 2],
      [0, 2],
    ];
    const entry = Buffer.concat([record(0x04034b50, ...shared), nameBytes, packed]);
    entries.push(entry);
    // No comment, first disk, no attributes.
    const place: [number, 2 | 4][] = [
      [0, 2],
      [0, 2],
      [0, 2],
      [0, 4],
      [offset, 4],
    ];
    directory.push(record(0x02014b50, [VERSION, 2], ...shared, ...place), nameBytes);
    offset += entry.length;
  }
  const index = Buffer.concat(directory);
  const end = record(
    0x06054b50,
    [0, 2],
    [0, 2],
    [files.length, 2],
    [files.length, 2],
    [index.length, 4],
    [offset, 4],
    [0, 2],
  );
  return Buffer.concat([...entries, index, end]);
};
