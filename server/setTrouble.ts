import { setTimeout } from 'node:timers/promises';
import type { SetLog } from '../src/api/workoutSessions';
import type { ServerContext } from './frame/area';
import { Failure } from './frame/failures';
import type { Db } from './store/database';

/** The app gives up after 10 seconds. */
const HELD_BACK_MS = 15_000;

/**
 * Stores a set, and lets go wrong what test controls ask for. Whatever is stored is stored at once: a set that arrives
 * after the app has given up on it would be there twice.
 */
export const storeInTrouble = async (
  db: Db,
  memberId: string,
  { env }: ServerContext,
  store: () => SetLog,
) => {
  const names = db.forcedFailures.list({ memberId }).map(({ name }) => name);
  if (names.includes('set refused')) {
    throw new Failure(503, 'unavailable', "We couldn't save that set. Please try again.");
  }
  const stored = store();
  if (names.includes('set cut off')) env.incoming.socket.destroy();
  if (names.includes('set held back')) await setTimeout(HELD_BACK_MS, undefined, { ref: false });
  return stored;
};
