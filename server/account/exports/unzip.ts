import assert from 'node:assert/strict';
import { crc32, inflateRawSync } from 'node:zlib';

/** For tests: reads an archive from its end, as programs do. */
export const unzip = (archive: Buffer) => {
  const end = archive.lastIndexOf(Buffer.from('PK\x05\x06', 'latin1'));
  let place = archive.readUInt32LE(end + 16);
  return Array.from({ length: archive.readUInt16LE(end + 10) }, () => {
    const [sum, packedSize, size] = [16, 20, 24].map((field) => archive.readUInt32LE(place + field));
    const nameLength = archive.readUInt16LE(place + 28);
    const name = archive.toString('utf8', place + 46, place + 46 + nameLength);
    const start = archive.readUInt32LE(place + 42);
    assert.equal(archive.toString('latin1', start, start + 4), 'PK\x03\x04');
    const dataStart = start + 30 + archive.readUInt16LE(start + 26) + archive.readUInt16LE(start + 28);
    const data = inflateRawSync(archive.subarray(dataStart, dataStart + packedSize!));
    assert.deepEqual([data.length, crc32(data)], [size, sum]);
    place += 46 + nameLength;
    return { name, data };
  });
};
