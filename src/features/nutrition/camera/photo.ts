import type { TextKey } from '../../../i18n/translate';
import { MAX_TEXT_LENGTH } from '../../../lib/maxTextLength';
import type { Picture } from '../../../platform/pictures';

/** Enough to tell foods apart. */
export const PHOTO_QUALITY = 0.3;

export type Photo = { uri: string; dataUrl: string };

/** A picture as it can be sent, or the text that says why it can't. */
export const photoOf = (picture: Picture | null): { photo: Photo } | { faultKey: TextKey } => {
  if (!picture?.base64) return { faultKey: 'ui.fuel.snapMeal.readError' };
  const dataUrl = `data:${picture.mimeType};base64,${picture.base64}`;
  return dataUrl.length > MAX_TEXT_LENGTH.mealPhoto
    ? { faultKey: 'ui.fuel.snapMeal.tooLarge' }
    : { photo: { uri: picture.uri, dataUrl } };
};
