import { constants, crc32, deflateRawSync } from 'node:zlib';

/**
 * A piece of a gzip file. Pieces that were packed on their own can be joined in any order, so that a long answer needn't
 * be packed anew because one line of it has changed.
 */
export type PackedPart = { packed: Buffer; byteLength: number; checksum: number };

/** Of a text with at least one letter: an empty one has no checksum that could be joined. */
export const packPart = (text: string): PackedPart => {
  const bytes = Buffer.from(text);
  return {
    // Ends on a whole byte and without the mark of the last block, so that more can follow.
    packed: deflateRawSync(bytes, { finishFlush: constants.Z_SYNC_FLUSH }),
    byteLength: bytes.length,
    checksum: crc32(bytes),
  };
};

const HEAD = Buffer.from([0x1f, 0x8b, 8, 0, 0, 0, 0, 0, 0, 0xff]);
const LAST_BLOCK = Buffer.from([3, 0]);

export const joinParts = (parts: PackedPart[]) => {
  const zeros = Buffer.alloc(Math.max(0, ...parts.map(({ byteLength }) => byteLength)));
  let checksum = 0;
  let length = 0;
  for (const part of parts) {
    // The checksum of two texts is that of the first, moved on by as many zeros as the second is long, XOR the second's.
    // Inverted, since checksums begin and end that way.
    const movedOn = ~crc32(zeros.subarray(0, part.byteLength), ~checksum >>> 0);
    checksum = (movedOn ^ part.checksum) >>> 0;
    length += part.byteLength;
  }
  const end = Buffer.alloc(8);
  end.writeUInt32LE(checksum);
  end.writeUInt32LE(length % 2 ** 32, 4);
  return Buffer.concat([HEAD, ...parts.map(({ packed }) => packed), LAST_BLOCK, end]);
};
