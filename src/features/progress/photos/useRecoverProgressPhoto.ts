import { useQueryClient } from '@tanstack/react-query';
import { useAuth } from '../../../auth/AuthProvider';
import type { CutPicture } from '../../../platform/pictures';
import { useKeptPick } from '../../../ui/dialogs/keptPick';
import { addPhoto } from './changePhotos';

export const PICK_STARTED = 'quvera.progressPhotos.pickStarted';

/** More than a phone shows of it, and little enough for years of them. */
export const PROGRESS_PHOTO: CutPicture = { aspect: [3, 4], longestSide: 1200, quality: 0.5 };

export const useRecoverProgressPhoto = () => {
  const cache = useQueryClient();
  useKeptPick(
    PICK_STARTED,
    () => PROGRESS_PHOTO,
    useAuth().user?.id,
    (photo) => addPhoto(cache, photo),
  );
};
