import { constants, crc32, deflateRawSync } from 'node:zlib';

/**
 * A piece of a gzip file. Pieces that were packed on their own can be joined in any order, so that a long answer needn't
 * be packed anew because one line of it has changed.
 */
export type PackedPart = { packed: Buffer; byteLength: number; checksum: number };

export const packPart = (bytes: Buffer): PackedPart => ({
  // Ends on a whole byte and without the mark of the last block, so that more can follow.
  packed: deflateRawSync(bytes, { finishFlush: constants.Z_SYNC_FLUSH }),
  byteLength: bytes.length,
  checksum: crc32(bytes),
});

const LONGEST_BLOCK = 0xffff;

const plainBlocks = (bytes: Buffer) => {
  const blocks: Buffer[] = [];
  for (let start = 0; start < bytes.length; start += LONGEST_BLOCK) {
    const block = bytes.subarray(start, start + LONGEST_BLOCK);
    const head = Buffer.allocUnsafe(5);
    head[0] = 0;
    head.writeUInt16LE(block.length, 1);
    head.writeUInt16LE(LONGEST_BLOCK - block.length, 3);
    blocks.push(head, block);
  }
  return blocks;
};

/** Checksums are polynomials of 32 bits, the highest power in the lowest bit, as remainders of this one. */
const DIVISOR = 0xedb88320;
const ONE = 1 << 31;

const multiply = (one: number, other: number) => {
  let product = 0;
  let power = other;
  for (let rest = one; rest !== 0; rest <<= 1) {
    if (rest < 0) product ^= power;
    power = power & 1 ? (power >>> 1) ^ DIVISOR : power >>> 1;
  }
  return product;
};

/** What a checksum is multiplied by when 1, 2, 4, 8 … bytes follow. */
const SHIFTS = [ONE >>> 8];
while (SHIFTS.length < 32) SHIFTS.push(multiply(SHIFTS.at(-1)!, SHIFTS.at(-1)!));

const followedBy = (checksum: number, part: PackedPart) => {
  let shifted = checksum;
  for (let place = 0, rest = part.byteLength; rest > 0; place += 1, rest >>>= 1) {
    if (rest & 1) shifted = multiply(SHIFTS[place]!, shifted);
  }
  return (shifted ^ part.checksum) >>> 0;
};

const HEAD = Buffer.from([0x1f, 0x8b, 8, 0, 0, 0, 0, 0, 0, 0xff]);
const LAST_BLOCK = Buffer.from([3, 0]);

/** A whole gzip file. Bytes that nobody has packed go into it as they are: what is short, or soon out of date. */
export const joinParts = (parts: (PackedPart | Buffer)[]) => {
  const file: Buffer[] = [HEAD];
  let checksum = 0;
  let byteLength = 0;
  for (const part of parts) {
    if (Buffer.isBuffer(part)) {
      file.push(...plainBlocks(part));
      // Of no bytes, Node gives 0 whatever went before.
      if (part.length) checksum = crc32(part, checksum);
      byteLength += part.length;
    } else {
      file.push(part.packed);
      checksum = followedBy(checksum, part);
      byteLength += part.byteLength;
    }
  }
  const end = Buffer.alloc(8);
  end.writeInt32LE(checksum | 0);
  end.writeUInt32LE(byteLength % 2 ** 32, 4);
  return Buffer.concat([...file, LAST_BLOCK, end]);
};
