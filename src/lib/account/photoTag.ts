/** Of a picture of some dozen kilobytes: its length, and letters from all over it. */
const LETTERS = 40;

/** Names a photo, so that a phone which has it needn't be sent it again. */
export const photoTag = ({ imageData }: { imageData: string }) => {
  const step = Math.ceil(imageData.length / LETTERS);
  const letters = Array.from({ length: LETTERS }, (_, place) => imageData[place * step] ?? '');
  return `${imageData.length}-${letters.join('')}`;
};
