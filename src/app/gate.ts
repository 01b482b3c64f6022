import { type AppLockState, isLocked } from '../auth/appLock';
import type { SessionState } from '../auth/sessionStore';

export type Gate = 'loading' | 'signIn' | 'onboarding' | 'locked' | 'tabs';

/** What the app shows. The lock guards the tabs only: whoever answers the first questions has nothing there yet. */
export const gateOf = (session: SessionState & AppLockState): Gate => {
  if (session.isLoading) return 'loading';
  if (!session.user) return 'signIn';
  if (!session.onboardingCompleted) return 'onboarding';
  return isLocked(session) ? 'locked' : 'tabs';
};
