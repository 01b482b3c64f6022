import type { SessionTask } from '../auth/sessionTask';
import { runAfterDelay } from '../lib/runAfterDelay';

/** By then a slow phone has drawn the welcome page. */
const WAIT_MS = 1000;

/**
 * A session task that clears what a member leaves on the phone's disk. The welcome page doesn't wait for it, and the next
 * member does, whose own files would go too. An app that dies before clears it at its next start, since nobody is signed in
 * then.
 */
export const clearedLater = (clear: () => Promise<unknown>): SessionTask => {
  let clearNow = () => {};
  let cleared: Promise<unknown> = Promise.resolve();
  return {
    signedOut: async () => {
      clearNow = runAfterDelay(() => {
        cleared = clear().catch(() => undefined);
      }, WAIT_MS);
    },
    signingIn: () => {
      clearNow();
      return cleared;
    },
  };
};
