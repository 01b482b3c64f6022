import { useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';
import { useAuth } from '../../../auth/AuthProvider';
import { keyValueStore } from '../../../platform/keyValueStore';
import { recoverProfilePhoto } from './recoverProfilePhoto';

/** Kept while the camera or the phone's pictures are open: whose photo it will be, and since when. */
export const PICK_STARTED = 'qv.profilePhoto.pickStarted';

/** Android may end the app while the camera is open: the member's next start then saves the photo they took. */
export const useRecoverProfilePhoto = () => {
  const cache = useQueryClient();
  const memberId = useAuth().user?.id;
  useEffect(() => {
    if (memberId === undefined) return;
    const recover = async () => {
      const started = await keyValueStore.get(PICK_STARTED);
      if (started === null) return;
      await keyValueStore.remove(PICK_STARTED);
      await recoverProfilePhoto(started, memberId, cache);
    };
    // Nobody waits for it any more: without the photo the member simply takes another.
    recover().catch(() => {});
  }, [memberId, cache]);
};
