import type { QueryClient } from '@tanstack/react-query';
import { tokenSession } from '../../../api/http/tokens';
import { clock } from '../../../platform/clock';
import { keptPicture } from '../../../platform/pictures';
import { changeProfilePhoto, PROFILE_PHOTO } from './changeProfilePhoto';

const VALID_MS = 15 * 60_000;

/** Saves the photo of a pick that outlived the app, if this member began it lately. */
export const recoverProfilePhoto = async (started: string, memberId: string, cache: QueryClient) => {
  const session = tokenSession();
  // Taken in any case: it must not wait for the next member's pick.
  const photo = await keptPicture(PROFILE_PHOTO);
  const [pickerId, startedAt] = started.split('|');
  const isTheirs = pickerId === memberId && clock.now().getTime() - Number(startedAt) < VALID_MS;
  if (photo && isTheirs && session === tokenSession()) await changeProfilePhoto(cache, photo);
};
