import type { SessionEnd } from '../api/http/tokens';

/**
 * What one feature does when a member comes or goes. The session calls the tasks in the order of their
 * list. It ignores their failures, and at a sign-out it waits a few seconds at most for each.
 */
export type SessionTask = {
  /** A sign-in has succeeded; the app opens to the member when this is done. */
  signingIn?: (memberId: string) => Promise<unknown>;
  /** Signed in with onboarding complete: after the start, a sign-in or the end of onboarding. */
  memberReady?: (memberId: string) => Promise<unknown>;
  /** Every sign-out the member asks for: drop what is held in memory about the member. */
  forget?: () => Promise<unknown>;
  /**
   * A full sign-out only, while the server still accepts the member's requests; once more at the next start where the
   * app was closed in the middle.
   */
  unregister?: () => Promise<unknown>;
  /** The account is deleted: erase what the phone keeps of the member. Where that fails or gives false, it comes again. */
  erase?: (memberId: string) => Promise<unknown>;
  /** The server doesn't know the session any more: the member hears why they have to sign in again. */
  refused?: (how: SessionEnd) => Promise<unknown>;
  /** Nobody is signed in, after the start or after any end of a session. */
  signedOut?: () => Promise<unknown>;
};
