import { useIsMutating, useMutation, useQueryClient } from '@tanstack/react-query';
import { useAuth } from '../../../auth/AuthProvider';
import { translate } from '../../../i18n/translate';
import { askForCamera, type PictureSource } from '../../../platform/pictures';
import { confirmAction } from '../../../ui/dialogs/confirmAction';
import { pickForMember } from '../../../ui/dialogs/keptPick';
import { showFailure } from '../../../ui/dialogs/showFailure';
import { showNotice } from '../../../ui/dialogs/showNotice';
import { takePicture } from '../../../ui/dialogs/takePicture';
import { addPhoto, removePhoto } from './changePhotos';
import { PICK_STARTED, PROGRESS_PHOTO } from './useRecoverProgressPhoto';

const ADD = ['progressPhotos', 'add'];

/** Gives a data URI; null without a picture. */
const pickPhoto = async (source: PictureSource, memberId?: string) => {
  if (source === 'camera' && !(await askForCamera())) {
    showNotice(
      translate('ui.more.progressPhotos.cameraAccessTitle'),
      translate('ui.more.progressPhotos.cameraAccessBody'),
    );
    return null;
  }
  return pickForMember(PICK_STARTED, source, PROGRESS_PHOTO, memberId);
};

/** `busy` while a photo is being saved, which goes on when the page has gone. */
export const usePhotoActions = () => {
  const cache = useQueryClient();
  const memberId = useAuth().user?.id;
  const busy = useIsMutating({ mutationKey: ADD }) > 0;

  const { mutate: add } = useMutation({
    mutationKey: ADD,
    mutationFn: (imageData: string) => addPhoto(cache, imageData),
    onError: (failure, imageData) =>
      showFailure(
        failure,
        translate('ui.more.progressPhotos.saveErrorTitle'),
        translate('ui.more.progressPhotos.connectionError'),
        () => add(imageData),
      ),
  });

  const { mutate: remove, isPending: isRemoving } = useMutation({
    mutationFn: (photoId: string) => removePhoto(cache, photoId),
    onError: (failure) =>
      showFailure(
        failure,
        translate('ui.more.progressPhotos.deleteErrorTitle'),
        translate('ui.more.progressPhotos.connectionError'),
      ),
  });

  return {
    busy,
    isRemoving,

    choose: (source: PictureSource) => takePicture(source, () => pickPhoto(source, memberId), add),

    askToRemove: (photoId: string) =>
      confirmAction(
        translate('ui.more.progressPhotos.deleteConfirmTitle'),
        translate('ui.more.progressPhotos.deleteConfirmBody'),
        translate('ui.more.progressPhotos.delete'),
        () => remove(photoId),
        true,
        translate('ui.more.progressPhotos.cancel'),
      ),
  };
};
