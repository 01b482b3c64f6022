import { translate } from '../../../i18n/translate';
import { clock } from '../../../platform/clock';
import { keyValueStore } from '../../../platform/keyValueStore';
import { askForCamera, type PictureSource, pickCutPicture } from '../../../platform/pictures';
import { showNotice } from '../../../ui/dialogs/showNotice';
import { PROFILE_PHOTO } from './changeProfilePhoto';
import { PICK_STARTED } from './useRecoverProfilePhoto';

/** Gives the photo as a data URI; null without one. */
export const pickProfilePhoto = async (source: PictureSource, memberId?: string) => {
  if (source === 'camera' && !(await askForCamera())) {
    showNotice(
      translate('ui.lib.profilePhoto.cameraAccessTitle'),
      translate('ui.lib.profilePhoto.cameraAccessBody'),
    );
    return null;
  }
  const started = `${memberId}|${clock.now().getTime()}`;
  if (memberId) await keyValueStore.set(PICK_STARTED, started).catch(() => {});
  try {
    return await pickCutPicture(source, PROFILE_PHOTO);
  } finally {
    await keyValueStore.remove(PICK_STARTED).catch(() => {});
  }
};
