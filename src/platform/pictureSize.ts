export type Size = { width: number; height: number };

/** Which part of a picture is kept, in its own pixels, and at which size. */
export type PictureCut = { part: Size & { originX: number; originY: number }; size: Size };

/** How a picture is to be cut: `aspect` is its width and height in any unit, `longestSide` counts pixels. */
export type PictureShape = { aspect: readonly [width: number, height: number]; longestSide: number };

/** More than anybody sees on a phone, and little enough to be sent. */
const LONGEST_SIDE = 1600;

/** A PNG up to here is small enough to be sent, whatever it shows; a larger photo or screenshot may not be. */
const LONGEST_PNG_SIDE = 500;

export const staysPng = ({ width, height }: Size) => Math.max(width, height) <= LONGEST_PNG_SIDE;

/** The size at which a picture leaves the app; its own where that is small enough. */
export const pictureSize = ({ width, height }: Size, longestSide = LONGEST_SIDE): Size => {
  const scale = Math.min(1, longestSide / Math.max(width, height));
  return { width: Math.round(width * scale), height: Math.round(height * scale) };
};

export const wholePicture = (own: Size): PictureCut => ({
  part: { originX: 0, originY: 0, width: own.width, height: own.height },
  size: pictureSize(own),
});

export const middleOfPicture = (
  { width, height }: Size,
  { aspect: [across, up], longestSide }: PictureShape,
): PictureCut => {
  const part = {
    width: Math.min(width, Math.round((height * across) / up)),
    height: Math.min(height, Math.round((width * up) / across)),
  };
  return {
    part: {
      originX: Math.floor((width - part.width) / 2),
      originY: Math.floor((height - part.height) / 2),
      ...part,
    },
    size: pictureSize(part, longestSide),
  };
};
