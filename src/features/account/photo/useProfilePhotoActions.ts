import { useIsMutating, useMutation, useQueryClient } from '@tanstack/react-query';
import { PROFILE_PHOTO_KEY } from '../../../api/account/profilePhoto';
import { isRefusal } from '../../../api/http/errors';
import { useAuth } from '../../../auth/AuthProvider';
import { translate } from '../../../i18n/translate';
import type { PictureSource } from '../../../platform/pictures';
import { confirmAction } from '../../../ui/dialogs/confirmAction';
import { showFailure } from '../../../ui/dialogs/showFailure';
import { takePicture } from '../../../ui/dialogs/takePicture';
import { changeProfilePhoto } from './changeProfilePhoto';
import { pickProfilePhoto } from './pickProfilePhoto';

const CHANGE = ['profilePhoto', 'change'];

/**
 * Ways to change the member's photo. `busy` while one is being saved or removed, by whatever page. A member who comes back
 * from the camera may find the app locked: the photo is saved all the same.
 */
export const useProfilePhotoActions = () => {
  const cache = useQueryClient();
  const memberId = useAuth().user?.id;
  const busy = useIsMutating({ mutationKey: CHANGE }) > 0;

  const { mutate: change } = useMutation({
    mutationKey: CHANGE,
    mutationFn: (imageData: string | null) => changeProfilePhoto(cache, imageData),
    onError: (failure, imageData) => {
      // Perhaps only the answer was lost.
      if (!isRefusal(failure)) void cache.invalidateQueries({ queryKey: PROFILE_PHOTO_KEY });
      const title = imageData ? 'ui.lib.profilePhoto.saveFailed' : 'ui.lib.profilePhoto.removeFailed';
      showFailure(failure, translate(title), translate('ui.lib.profilePhoto.checkConnection'), () =>
        change(imageData),
      );
    },
  });

  const choose = (source: PictureSource) =>
    takePicture(source, () => pickProfilePhoto(source, memberId), change);

  const remove = () =>
    confirmAction(
      translate('ui.lib.profilePhoto.removeTitle'),
      translate('ui.lib.profilePhoto.removeBody'),
      translate('ui.lib.profilePhoto.remove'),
      () => change(null),
      true,
      translate('ui.lib.profilePhoto.cancel'),
    );

  return { busy, choose, remove };
};
