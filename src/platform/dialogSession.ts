import { createListeners } from './createListeners';

const leaving = createListeners();
let isThere = true;

/** Tells whether this one is still there. */
type Reader = () => boolean;

const nextReader = (): Reader => {
  const reader: Reader = () => isThere && reader === present;
  return reader;
};
let present = nextReader();

/**
 * For how long dialogs and toasts speak to the same member. A question asked of one isn't the next one's to answer, and a
 * request that fails after a sign-out tells of somebody who has gone. The sign-in forms say themselves what is wrong.
 */
export const dialogSession = {
  begin() {
    isThere = true;
  },
  end() {
    isThere = false;
    present = nextReader();
    leaving.tell();
  },
  onEnd: leaving.subscribe,
  /** Gives the way to ask later whether this reader is still there. */
  current: (): Reader => present,
};
