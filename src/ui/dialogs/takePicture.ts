import { tokenSession } from '../../api/http/tokens';
import { translate } from '../../i18n/translate';
import type { PictureSource } from '../../platform/pictures';
import { showNotice } from './showNotice';

/** Hands on what a member photographs or picks, unless their session has ended while they were away. */
export const takePicture = async (
  source: PictureSource,
  pick: (source: PictureSource) => Promise<string | null>,
  use: (picture: string) => void,
) => {
  const session = tokenSession();
  try {
    const picture = await pick(source);
    if (picture && session === tokenSession()) use(picture);
  } catch {
    const title =
      source === 'camera' ? 'ui.lib.profilePhoto.cameraOpenFailed' : 'ui.lib.profilePhoto.libraryOpenFailed';
    showNotice(translate(title), translate('ui.lib.profilePhoto.tryAgain'));
  }
};
