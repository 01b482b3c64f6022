import { replaceEqualDeep } from '@tanstack/react-query';
import type { User } from '../api/account/auth';
import { createListeners } from '../platform/createListeners';
import { setActiveDraftUser } from './drafts';
import { speakTo } from './memberLanguage';
import type { SessionTask } from './sessionTask';

export type SessionState = {
  user: User | null;
  /** Until the stored session has been restored. */
  isLoading: boolean;
  onboardingCompleted: boolean;
};

const ignore = () => undefined;

const readyMember = ({ user, onboardingCompleted }: SessionState) =>
  (onboardingCompleted && user?.id) || null;
const isSignedOut = ({ user, isLoading }: SessionState) => !user && !isLoading;

/** Who is signed in, and what each change of that means for the rest of the app. */
export const createSessionStore = (tasks: SessionTask[]) => {
  let state: SessionState = { user: null, isLoading: true, onboardingCompleted: false };
  const { subscribe, tell } = createListeners();

  const setState = (changes: Partial<SessionState>) => {
    const before = state;
    // Every page draws anew what follows from the member.
    state = replaceEqualDeep(before, { ...before, ...changes });
    if (state === before) return;
    if (state.user?.id !== before.user?.id) setActiveDraftUser(state.user?.id ?? null);
    if (state.user !== before.user) speakTo(state.user);
    tell();

    const ready = readyMember(state);
    if (ready && ready !== readyMember(before)) {
      for (const task of tasks) task.memberReady?.(ready).catch(ignore);
    }
    if (isSignedOut(state) && !isSignedOut(before)) {
      for (const task of tasks) task.signedOut?.().catch(ignore);
    }
  };

  return { state: () => state, setState, subscribe };
};

export type SessionStore = ReturnType<typeof createSessionStore>;
