import { createListeners } from './createListeners';

const ends = createListeners();
let hasEnded = false;

/** Tells whether the member of one session is still there. */
type IsStillThere = () => boolean;

const newSession = (): IsStillThere => {
  const isStillThere: IsStillThere = () => !hasEnded && isStillThere === latest;
  return isStillThere;
};
let latest = newSession();

/**
 * For how long dialogs and toasts speak to the same member. A question asked of one isn't the next one's to answer, and a
 * request that fails after a sign-out tells of somebody who has gone. The sign-in forms say themselves what is wrong.
 */
export const dialogSession = {
  begin() {
    hasEnded = false;
  },
  end() {
    hasEnded = true;
    latest = newSession();
    ends.tell();
  },
  onEnd: ends.subscribe,
  /** Gives a function to ask later, too, whether whoever is there now still is. */
  current: (): IsStillThere => latest,
};
