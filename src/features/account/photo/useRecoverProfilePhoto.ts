import { useQueryClient } from '@tanstack/react-query';
import { useAuth } from '../../../auth/AuthProvider';
import { useKeptPick } from '../../../ui/dialogs/keptPick';
import { changeProfilePhoto, PROFILE_PHOTO } from './changeProfilePhoto';

export const PICK_STARTED = 'qv.profilePhoto.pickStarted';

export const useRecoverProfilePhoto = () => {
  const cache = useQueryClient();
  useKeptPick(
    PICK_STARTED,
    () => PROFILE_PHOTO,
    useAuth().user?.id,
    (photo) => changeProfilePhoto(cache, photo),
  );
};
