import { dataUrlOf } from './dataUrlOf';
import { type PictureCut, staysPng, wholePicture } from './pictureSize';
import type { Picture } from './pictures';

const pictureOf = (dataUrl: string, mimeType: Picture['mimeType']): Picture => ({
  uri: dataUrl,
  base64: dataUrl.split(',')[1] || null,
  mimeType,
});

/** Draws a part of what the browser shows, as a JPEG. */
export const drawPicture = (
  source: CanvasImageSource,
  { part, size }: PictureCut,
  quality: number,
): Picture => {
  const canvas = Object.assign(document.createElement('canvas'), size);
  const context = canvas.getContext('2d');
  if (context) {
    // A JPEG has no transparent parts: they would turn black.
    context.fillStyle = '#ffffff';
    context.fillRect(0, 0, size.width, size.height);
    context.imageSmoothingQuality = 'high';
    const { originX, originY, width, height } = part;
    context.drawImage(source, originX, originY, width, height, 0, 0, size.width, size.height);
  }
  return pictureOf(canvas.toDataURL('image/jpeg', quality), 'image/jpeg');
};

/** A small PNG stays as it is. */
export const shrinkFile = async (file: Blob, quality: number): Promise<Picture> => {
  const image = await createImageBitmap(file).catch(() => null);
  if (!image) return { uri: '', base64: null, mimeType: 'image/jpeg' };
  return file.type === 'image/png' && staysPng(image)
    ? pictureOf(await dataUrlOf(file), 'image/png')
    : drawPicture(image, wholePicture(image), quality);
};
