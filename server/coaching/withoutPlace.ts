/** The boxes of a clip in which a phone says where it was filmed, and those that hold them. */
const PLACES = ['©xyz', 'loci'];
const HOLDERS = ['moov', 'trak', 'udta'];

const HEADER_BYTES = 8;

const emptyPlaces = (boxes: Buffer) => {
  for (let start = 0; start + HEADER_BYTES <= boxes.length; ) {
    const size = boxes.readUInt32BE(start);
    const name = boxes.toString('latin1', start + 4, start + HEADER_BYTES);
    const isLong = size === 1 && start + 2 * HEADER_BYTES <= boxes.length;
    const length = isLong
      ? Number(boxes.readBigUInt64BE(start + HEADER_BYTES))
      : size || boxes.length - start;
    const content = boxes.subarray(start + (isLong ? 2 : 1) * HEADER_BYTES, start + length);
    if (length < HEADER_BYTES) return;
    if (HOLDERS.includes(name)) emptyPlaces(content);
    if (PLACES.includes(name)) {
      content.fill(0);
      boxes.write('free', start + 4, 'latin1');
    }
    start += length;
  }
};

/** A clip as a data URI without the place where it was filmed. Nothing moves: a clip counts on where its parts lie. */
export const withoutPlace = (clip: string) => {
  const comma = clip.indexOf(',') + 1;
  const bytes = Buffer.from(clip.slice(comma), 'base64');
  emptyPlaces(bytes);
  return clip.slice(0, comma) + bytes.toString('base64');
};
