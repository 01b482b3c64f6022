import { createListeners } from './createListeners';

const leaving = createListeners();
let isThere = true;
let readers = 0;

/**
 * Whom dialogs and toasts speak to. A question asked of one member isn't the next one's to answer, and a request that
 * fails after a sign-out tells of somebody who has gone. The sign-in forms say themselves what is wrong.
 */
export const noticeReader = {
  comes() {
    isThere = true;
  },
  leaves() {
    isThere = false;
    readers += 1;
    leaving.tell();
  },
  onLeave: leaving.subscribe,
  /** Gives the way to ask later whether this reader is still there. */
  present(): () => boolean {
    const reader = readers;
    return () => isThere && reader === readers;
  },
};
