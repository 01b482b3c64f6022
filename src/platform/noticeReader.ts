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
 * Whom dialogs and toasts speak to. A question asked of one member isn't the next one's to answer, and a request that
 * fails after a sign-out tells of somebody who has gone. The sign-in forms say themselves what is wrong.
 */
export const noticeReader = {
  comes() {
    isThere = true;
  },
  leaves() {
    isThere = false;
    present = nextReader();
    leaving.tell();
  },
  onLeave: leaving.subscribe,
  /** Gives the way to ask later whether this reader is still there. */
  present: (): Reader => present,
};
