type Size = { width: number; height: number };

/** More than anybody sees on a phone, and little enough to be sent. */
const LONGEST_SIDE = 1600;

/** The size at which a picture leaves the app; its own where that is small enough. */
export const pictureSize = ({ width, height }: Size): Size => {
  const scale = Math.min(1, LONGEST_SIDE / Math.max(width, height));
  return { width: Math.round(width * scale), height: Math.round(height * scale) };
};
