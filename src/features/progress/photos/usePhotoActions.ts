import { useIsMutating, useMutation, useQueryClient } from '@tanstack/react-query';
import { translate } from '../../../i18n/translate';
import {
  askForCamera,
  type CutPicture,
  type PictureSource,
  pickCutPicture,
} from '../../../platform/pictures';
import { confirmAction } from '../../../ui/dialogs/confirmAction';
import { showFailure } from '../../../ui/dialogs/showFailure';
import { showNotice } from '../../../ui/dialogs/showNotice';
import { takePicture } from '../../../ui/dialogs/takePicture';
import { addPhoto, removePhoto } from './changePhotos';

/** More than a phone shows of it, and little enough for years of them. */
const PROGRESS_PHOTO: CutPicture = { aspect: [3, 4], longestSide: 1200, quality: 0.5 };

const ADD = ['progressPhotos', 'add'];

/** Gives a data URI; null without a picture. */
const pickPhoto = async (source: PictureSource) => {
  if (source === 'camera' && !(await askForCamera())) {
    showNotice(
      translate('ui.more.progressPhotos.cameraAccessTitle'),
      translate('ui.more.progressPhotos.cameraAccessBody'),
    );
    return null;
  }
  return pickCutPicture(source, PROGRESS_PHOTO);
};

/** `busy` while a photo is being saved, which goes on when the page has gone. */
export const usePhotoActions = () => {
  const cache = useQueryClient();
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

    choose: (source: PictureSource) => takePicture(source, pickPhoto, add),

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
