import { translate } from '../../../i18n/translate';
import { askForCamera, type PictureSource } from '../../../platform/pictures';
import { pickForMember } from '../../../ui/dialogs/keptPick';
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
  return pickForMember(PICK_STARTED, source, PROFILE_PHOTO, memberId);
};
