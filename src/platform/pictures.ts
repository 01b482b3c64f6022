import { ImageManipulator, type ImageRef, SaveFormat } from 'expo-image-manipulator';
import { launchImageLibraryAsync } from 'expo-image-picker';
import { pictureSize } from './pictureSize';

export type Picture = {
  /** Where it can be shown from. */
  uri: string;
  /** None where it couldn't be read. */
  base64: string | null;
  mimeType: 'image/jpeg' | 'image/png';
};

/** One from the member's own, null without a choice. `quality` goes up to 1. */
export type ChoosePicture = (quality: number) => Promise<Picture | null>;

const fitted = async (image: ImageRef) => {
  const size = pictureSize(image);
  if (size.width === image.width) return image;
  return ImageManipulator.manipulate(image).resize(size).renderAsync();
};

/** Makes a picture small enough to be sent. Only a small one stays a PNG: a large one would not fit. */
export const shrinkPicture = async (
  uri: string,
  quality: number,
  mimeType?: string | null,
): Promise<Picture> => {
  const image = await ImageManipulator.manipulate(uri).renderAsync();
  const sized = await fitted(image);
  const isPng = mimeType === 'image/png' && sized === image;
  const saved = await sized.saveAsync({
    base64: true,
    compress: quality,
    format: isPng ? SaveFormat.PNG : SaveFormat.JPEG,
  });
  return { uri: saved.uri, base64: saved.base64 ?? null, mimeType: isPng ? 'image/png' : 'image/jpeg' };
};

export const choosePicture: ChoosePicture = async (quality) => {
  const { assets } = await launchImageLibraryAsync({ mediaTypes: ['images'] });
  const chosen = assets?.[0];
  return chosen ? shrinkPicture(chosen.uri, quality, chosen.mimeType) : null;
};
