import { Directory, File, Paths } from 'expo-file-system';
import { ImageManipulator, type ImageRef, SaveFormat } from 'expo-image-manipulator';
import {
  getPendingResultAsync,
  type ImagePickerOptions,
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
} from 'expo-image-picker';
import { middleOfPicture, type PictureShape, pictureSize, staysPng } from './pictureSize';

export type Picture = {
  /** Where it can be shown from. */
  uri: string;
  /** None where it couldn't be read. */
  base64: string | null;
  mimeType: 'image/jpeg' | 'image/png';
};

/** One from the member's own, null without a choice. `quality` goes up to 1. */
export type ChoosePicture = (quality: number) => Promise<Picture | null>;

export type PictureSource = 'camera' | 'library';

/** Gives whether the member lets the app use it. Choosing needs no permission. */
export type AskForCamera = () => Promise<boolean>;

export type CutPicture = PictureShape & { quality: number };

/**
 * Lets the member take or choose a picture and cut it. Gives a new JPEG as a data URI, which is upright and doesn't say where
 * it was taken; null when they change their mind.
 */
export type PickCutPicture = (source: PictureSource, cut: CutPicture) => Promise<string | null>;

/** What was picked last, where Android has ended the app meanwhile; given once. `since` is when the pick began. */
export type KeptPicture = (cut: CutPicture, since: number) => Promise<string | null>;

const fitted = async (image: ImageRef) => {
  const size = pictureSize(image);
  if (size.width === image.width) return image;
  return ImageManipulator.manipulate(image).resize(size).renderAsync();
};

/** Makes a picture small enough to be sent. Only a small one stays a PNG. */
export const shrinkPicture = async (
  uri: string,
  quality: number,
  mimeType?: string | null,
): Promise<Picture> => {
  const image = await ImageManipulator.manipulate(uri).renderAsync();
  const sized = await fitted(image);
  const isPng = mimeType === 'image/png' && staysPng(image);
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

export const askForCamera: AskForCamera = async () => (await requestCameraPermissionsAsync()).granted;

/** Whatever the phone's own page for it has cut: some phones have none, and a kept picture may not have come to it. */
const cutPicture = async (uri: string, { quality, ...shape }: CutPicture) => {
  const image = await ImageManipulator.manipulate(uri).renderAsync();
  const { part, size } = middleOfPicture(image, shape);
  const cut = await ImageManipulator.manipulate(image).crop(part).resize(size).renderAsync();
  const { base64 } = await cut.saveAsync({ base64: true, compress: quality, format: SaveFormat.JPEG });
  return base64 ? `data:image/jpeg;base64,${base64}` : null;
};

export const pickCutPicture: PickCutPicture = async (source, cut) => {
  const options: ImagePickerOptions = {
    mediaTypes: ['images'],
    allowsEditing: true,
    aspect: [...cut.aspect],
    quality: 1,
  };
  const launch = source === 'camera' ? launchCameraAsync : launchImageLibraryAsync;
  const picked = (await launch(options)).assets?.[0];
  return picked ? cutPicture(picked.uri, cut) : null;
};

/**
 * The module remembers a pick whose window was closed. Where the whole app was ended, only files are left: the camera's, and a
 * newer one where the member has cut the photo since.
 */
const leftByCamera = (since: number) => {
  const folder = new Directory(Paths.cache, 'ImagePicker');
  if (!folder.exists) return undefined;
  const isTaken = (file: Directory | File): file is File =>
    file instanceof File && file.size > 0 && Number(file.lastModified) >= since;
  const [newest] = folder
    .list()
    .filter(isTaken)
    .sort((one, other) => Number(other.lastModified) - Number(one.lastModified));
  return newest?.uri;
};

export const keptPicture: KeptPicture = async (cut, since) => {
  const result = await getPendingResultAsync();
  const picked = result && 'assets' in result && result.assets?.[0];
  const uri = picked ? picked.uri : leftByCamera(since);
  return uri ? cutPicture(uri, cut) : null;
};
