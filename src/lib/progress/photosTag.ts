/** Digits of an id, as many as a number holds exactly together with others. */
const DIGITS = 12;

/**
 * Names a list of photos, each of which has an id that follows from its picture: years of them are megabytes, and not sent
 * again to an app that has the same.
 */
export const photosTag = (photos: readonly { id: string }[]) => {
  const sum = photos.reduce(
    (sum, { id }) => (sum + Number.parseInt(id.slice(0, DIGITS), 16)) % 16 ** DIGITS,
    0,
  );
  return `"${photos.length}-${sum}"`;
};
