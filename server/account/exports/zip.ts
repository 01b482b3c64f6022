import { pipeline } from 'node:stream/promises';
import { crc32, createDeflateRaw } from 'node:zlib';

const DEFLATED = 8;
const VERSION = 20;
/** The sizes stand behind a file's data, since nobody knows them before. */
const SIZES_FOLLOW = 8;
const NAMES_ARE_UTF8 = 0x800;

/** Dates and times as the format keeps them: years from 1980, seconds in twos. */
const packedDate = (at: Date) =>
  ((at.getUTCFullYear() - 1980) << 9) | ((at.getUTCMonth() + 1) << 5) | at.getUTCDate();
const packedTime = (at: Date) =>
  (at.getUTCHours() << 11) | (at.getUTCMinutes() << 5) | (at.getUTCSeconds() >> 1);

type Field = [value: number, bytes: 2 | 4];

const record = (signature: number, ...fields: Field[]) => {
  const bytes = Buffer.alloc(4 + fields.reduce((sum, [, size]) => sum + size, 0));
  bytes.writeUInt32LE(signature);
  let place = 4;
  for (const [value, size] of fields) {
    bytes.writeUIntLE(value, place, size);
    place += size;
  }
  return bytes;
};

/** An archive that goes out piece by piece while it is being made, since it may be larger than the memory. */
export const createZip = (write: (bytes: Buffer) => Promise<void>, at: Date) => {
  const directory: Buffer[] = [];
  let files = 0;
  let offset = 0;
  const put = async (bytes: Buffer) => {
    offset += bytes.length;
    await write(bytes);
  };
  const shared: Field[] = [
    [VERSION, 2],
    [SIZES_FOLLOW | NAMES_ARE_UTF8, 2],
    [DEFLATED, 2],
    [packedTime(at), 2],
    [packedDate(at), 2],
  ];

  return {
    /**
     * One file after the other. Gives the size of what was in the pieces. Level 0 is for what is packed already: another
     * try takes long and gains nothing.
     */
    add: async (name: string, pieces: Iterable<Buffer> | AsyncIterable<Buffer>, level = 6) => {
      const nameBytes = Buffer.from(name);
      const nameLength: Field[] = [
        [nameBytes.length, 2],
        [0, 2],
      ];
      const start = offset;
      const unknown: Field[] = [
        [0, 4],
        [0, 4],
        [0, 4],
      ];
      await put(Buffer.concat([record(0x04034b50, ...shared, ...unknown, ...nameLength), nameBytes]));

      const dataStart = offset;
      let [sum, size] = [0, 0];
      const counted = async function* () {
        for await (const piece of pieces) {
          sum = crc32(piece, sum);
          size += piece.length;
          yield piece;
        }
      };
      await pipeline(counted, createDeflateRaw({ level }), async (packed: AsyncIterable<Buffer>) => {
        for await (const bytes of packed) await put(bytes);
      });
      const sizes: Field[] = [
        [sum, 4],
        [offset - dataStart, 4],
        [size, 4],
      ];
      await put(record(0x08074b50, ...sizes));

      // No comment, first disk, no attributes.
      const place: Field[] = [
        [0, 2],
        [0, 2],
        [0, 2],
        [0, 4],
        [start, 4],
      ];
      directory.push(
        record(0x02014b50, [VERSION, 2], ...shared, ...sizes, ...nameLength, ...place),
        nameBytes,
      );
      files += 1;
      return size;
    },

    end: async () => {
      const [index, start] = [Buffer.concat(directory), offset];
      const counts: Field[] = [
        [0, 2],
        [0, 2],
        [files, 2],
        [files, 2],
      ];
      await put(index);
      await put(record(0x06054b50, ...counts, [index.length, 4], [start, 4], [0, 2]));
    },
  };
};

export type Zip = ReturnType<typeof createZip>;
