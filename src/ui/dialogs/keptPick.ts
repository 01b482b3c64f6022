import { useEffect, useEffectEvent } from 'react';
import { tokenSession } from '../../api/http/tokens';
import { clock } from '../../platform/clock';
import { keyValueStore } from '../../platform/keyValueStore';
import { type CutPicture, keptPicture, type PictureSource, pickCutPicture } from '../../platform/pictures';

const VALID_MS = 15 * 60_000;

/** While the camera or the phone's pictures are open, `key` keeps whose picture it will be, and since when. */
export const pickForMember = async (
  key: string,
  source: PictureSource,
  cut: CutPicture,
  memberId: string | undefined,
) => {
  const started = `${memberId}|${clock.now().getTime()}`;
  if (memberId) await keyValueStore.set(key, started).catch(() => {});
  try {
    return await pickCutPicture(source, cut);
  } finally {
    await keyValueStore.remove(key).catch(() => {});
  }
};

/** Gives the picture of a pick that outlived the app, if this member began it lately; once. */
const recoverPick = async (key: string, cut: () => CutPicture, memberId: string) => {
  const started = await keyValueStore.get(key);
  if (started === null) return null;
  await keyValueStore.remove(key);
  const [pickerId, startedAt] = started.split('|');
  // Taken in any case: it must not wait for the next member's pick.
  const picture = await keptPicture(cut(), Number(startedAt));
  const isTheirs = pickerId === memberId && clock.now().getTime() - Number(startedAt) < VALID_MS;
  return isTheirs ? picture : null;
};

/**
 * Android may end the app while the camera is open: the member's next start then saves the picture they took. `cut` is asked for only
 * where there is one, so that a start reads nothing for it.
 */
export const useKeptPick = (
  key: string,
  cut: () => CutPicture,
  memberId: string | undefined,
  save: (picture: string) => Promise<unknown>,
) => {
  const recover = useEffectEvent(async (id: string) => {
    const session = tokenSession();
    const picture = await recoverPick(key, cut, id);
    if (picture && session === tokenSession()) await save(picture);
  });
  useEffect(() => {
    // Nobody waits for it any more: without the picture the member simply takes another.
    if (memberId !== undefined) recover(memberId).catch(() => {});
  }, [memberId]);
};
