import { promisify } from 'node:util';
import { constants, crc32, deflateRawSync, gzip, inflateRawSync } from 'node:zlib';
import { createPauses } from '../frame/pauses';

/** A piece of a long answer, kept so that it needn't be written anew because another piece has changed. */
export type PackedPart = { packed: Buffer; checksum: number };

export const packPart = (text: string): PackedPart => ({
  packed: deflateRawSync(text),
  checksum: crc32(text),
});

/** Earlier versions have left the end of a piece open. */
const WITH_OR_WITHOUT_END = { finishFlush: constants.Z_SYNC_FLUSH };

/** As a gzip file. Packed together they are a third smaller than side by side, and zlib does that in a thread of its own. */
export const joinParts = async (parts: PackedPart[]) => {
  const pause = createPauses();
  const texts: Buffer[] = [];
  for (const { packed } of parts) {
    texts.push(inflateRawSync(packed, WITH_OR_WITHOUT_END));
    await pause();
  }
  return promisify(gzip)(Buffer.concat(texts));
};
