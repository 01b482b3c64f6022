import { Readable } from 'node:stream';
import { buffer } from 'node:stream/consumers';
import { pipeline } from 'node:stream/promises';
import { constants, crc32, createGzip, deflateRawSync, inflateRawSync } from 'node:zlib';

/** An item of a long list, kept so that it needn't be written anew because another one has changed. */
export type PackedPart = { packed: Buffer; checksum: number };

export const packPart = (text: string): PackedPart => ({
  packed: deflateRawSync(text),
  checksum: crc32(text),
});

/** Earlier versions have left the end of an item open. */
const WITH_OR_WITHOUT_END = { finishFlush: constants.Z_SYNC_FLUSH };

/**
 * The list between two texts, as a gzip file. Packed together the items are a third smaller than side by side. No more than
 * a few are unpacked at a time: the years of fifty members would fill gigabytes.
 */
export const packList = (start: string, parts: Pick<PackedPart, 'packed'>[], end: string) => {
  const texts = function* () {
    yield start;
    for (const [place, { packed }] of parts.entries()) {
      const item = inflateRawSync(packed, WITH_OR_WITHOUT_END).toString();
      yield place ? `,${item}` : item;
    }
    yield end;
  };
  return pipeline(Readable.from(texts()), createGzip(), buffer);
};
