import { type QueryClient, useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';
import { tokenSession } from '../../../api/http/tokens';
import { useAuth } from '../../../auth/AuthProvider';
import { clock } from '../../../platform/clock';
import { keyValueStore } from '../../../platform/keyValueStore';
import { keptPicture } from '../../../platform/pictures';
import { changeProfilePhoto, PROFILE_PHOTO } from './changeProfilePhoto';

/** Kept while the camera or the phone's pictures are open: whose photo it will be, and since when. */
export const PICK_STARTED = 'qv.profilePhoto.pickStarted';
const VALID_MS = 15 * 60_000;

/** Saves the photo of a pick that outlived the app, if this member began it lately. */
const recoverProfilePhoto = async (started: string, memberId: string, cache: QueryClient) => {
  const session = tokenSession();
  // Taken in any case: it must not wait for the next member's pick.
  const photo = await keptPicture(PROFILE_PHOTO);
  const [pickerId, startedAt] = started.split('|');
  const isTheirs = pickerId === memberId && clock.now().getTime() - Number(startedAt) < VALID_MS;
  if (photo && isTheirs && session === tokenSession()) await changeProfilePhoto(cache, photo);
};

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
