import { drawPicture, shrinkFile } from './browserPictures';
import { chooseBrowserFile } from './chooseBrowserFile';
import { middleOfPicture } from './pictureSize';
import type { AskForCamera, ChoosePicture, KeptPicture, PickCutPicture } from './pictures';

const accept = 'image/*';

export const choosePicture: ChoosePicture = async (quality) => {
  const file = await chooseBrowserFile({ accept });
  return file && shrinkFile(file, quality);
};

/** A phone's browser asks by itself when it opens the camera. */
export const askForCamera: AskForCamera = async () => true;

/** Without a page for it, a browser cuts out the middle. */
export const pickCutPicture: PickCutPicture = async (source, { quality, ...shape }) => {
  const file = await chooseBrowserFile({ accept, fromCamera: source === 'camera' });
  if (!file) return null;
  const image = await createImageBitmap(file);
  return drawPicture(image, middleOfPicture(image, shape), quality).uri;
};

/** A closed page has closed its window for files too. */
export const keptPicture: KeptPicture = async () => null;
