import { focusManager, replaceEqualDeep } from '@tanstack/react-query';
import { changePassword as changePasswordRequest } from '../api/account/account';
import {
  type Credentials,
  loginRequest,
  logoutRequest,
  type SignedInResponse,
  type SignupData,
  type User,
  verifyTwoFactorLoginRequest,
} from '../api/account/auth';
import { clearPersistedCache } from '../api/cache/queryClient';
import { untilKnown } from '../api/http/errors';
import {
  clearTokens,
  getStoredTokens,
  lastSessionEnd,
  onTokensRefused,
  storeTokens,
} from '../api/http/tokens';
import { withinTime } from '../lib/withinTime';
import { createListeners } from '../platform/createListeners';
import { secureStore } from '../platform/secureStore';
import { createAccountDeletion } from './accountDeletion';
import { askUntilAnswered } from './askUntilAnswered';
import { clearCachedMe, isAuthRejection, loadCachedMe } from './cachedProfile';
import { createAccount } from './createAccount';
import { createSignIn } from './createSignIn';
import { clearDraftsForSignOutWithin, initDrafts, setActiveDraftUser } from './drafts';
import { speakTo, textsInTime } from './memberLanguage';
import { createMemberProfile } from './memberProfile';
import { profileInTime } from './sessionRequests';
import type { SessionTask } from './sessionTask';

const SIGN_OUT_STEP_WAIT_MS = 3000;
/** A member whose profile is on the phone waits no longer for news of it on a dead connection. */
const START_WAIT_MS = 1000;
/** A sign-out has begun. It takes seconds on a bad network, and whoever closes the app meanwhile means it all the same. */
const LEAVING = 'quvera.leaving';
type Leaving = 'signs out' | 'session ended';

export type SessionState = {
  user: User | null;
  /** Until the stored session has been restored. */
  isLoading: boolean;
  onboardingCompleted: boolean;
};

export type LoginOutcome = { twoFactorRequired: true; twoFactorToken: string } | { twoFactorRequired: false };

const ignore = () => undefined;

/** What the phone keeps of the server's answers lies in its ordinary store. */
const forgetAnswers = async () => {
  await clearCachedMe();
  await clearPersistedCache().catch(ignore);
};

export const createSession = (tasks: SessionTask[]) => {
  let state: SessionState = { user: null, isLoading: true, onboardingCompleted: false };
  const listeners = createListeners();
  let sessionNumber = 0;
  let hasBegun = false;
  let leaving: Promise<void> | null = null;
  let stopAskingAgain = () => {};
  /**
   * The refresh tokens of those who have logged out, until the server has heard of it. On a full disk, a phone has them back at its
   * next start, whoever has signed in since.
   */
  const unended = new Set<string>();
  /** What the member does to end the session themselves. Another request may hear of the end before they do. */
  let ownEnd: Promise<unknown> = Promise.resolve();

  /** A step that may fail or hang without holding up the sign-out. Gives whether it is done. */
  const attempt = async (step: (() => Promise<unknown>) | undefined): Promise<boolean> => {
    try {
      return (await withinTime(SIGN_OUT_STEP_WAIT_MS, step?.())) !== false;
    } catch {
      return false;
    }
  };

  const publish = (changes: Partial<SessionState>) => {
    const before = state;
    // Every page draws anew what follows from the member.
    state = replaceEqualDeep(before, { ...before, ...changes });
    if (state === before) return;
    const { user, isLoading, onboardingCompleted } = state;
    if (user?.id !== before.user?.id) setActiveDraftUser(user?.id ?? null);
    if (user !== before.user) speakTo(user);
    listeners.tell();

    const wasReady = before.onboardingCompleted && before.user?.id === user?.id;
    const wasSignedOut = !before.isLoading && !before.user;
    for (const task of tasks) {
      if (user && onboardingCompleted && !wasReady) task.memberReady?.(user.id).catch(ignore);
      if (!user && !isLoading && !wasSignedOut) task.signedOut?.().catch(ignore);
    }
  };

  /** Gives whether nothing is left of the member, whose account is gone. */
  const erase = async (memberId: string): Promise<boolean> => {
    let isDone = await clearDraftsForSignOutWithin(memberId);
    for (const task of tasks) isDone = (await attempt(async () => task.erase?.(memberId))) && isDone;
    if (state.user?.id === memberId) await signOutLocally();
    return isDone;
  };
  const deletion = createAccountDeletion(erase);

  /** What the server says about a member counts only in the session that asked. */
  const stillIn = (session: number) => session === sessionNumber && !leaving;

  const member = createMemberProfile({
    session: () => sessionNumber,
    stillIn,
    onboardingCompleted: () => state.onboardingCompleted,
    onNews: ({ user, onboardingCompleted }) => {
      publish({ user, onboardingCompleted });
      void deletion.remember(user.id);
    },
  });

  const enter = async ({ tokens, ...profile }: SignedInResponse, refuseIfGivenUp: () => void) => {
    refuseIfGivenUp();
    const texts = textsInTime(profile.user.languagePreference);
    // From here on, what the server says to a question of before concerns nobody any more.
    sessionNumber += 1;
    stopAskingAgain();
    await secureStore.remove(LEAVING).catch(ignore);
    // Another tab of a browser, or a session that ended with a refused refresh, may have left those of somebody else. With the new
    // tokens beside them, whoever opens the app now would act as one member in the other's account.
    await forgetAnswers();
    await storeTokens(tokens.accessToken, tokens.refreshToken);
    askWhenOnline(endOnServer);
    for (const task of tasks) await attempt(task.signingIn);
    await texts;
    try {
      refuseIfGivenUp();
    } catch (givenUp) {
      await clearTokens();
      throw givenUp;
    }
    await member.adopt(profile);
    void deletion.settleOthers(profile.user.id);
  };

  const signIn = createSignIn(enter);

  /**
   * Every way out of a session comes through here, one at a time: a second tap on "Log Out" that went its
   * own way could end up deleting the tokens of the next member.
   */
  const leave = (why: Leaving, firstSteps: () => Promise<void>): Promise<void> => {
    leaving ??= (async () => {
      stopAskingAgain();
      try {
        await secureStore.set(LEAVING, why).catch(ignore);
        await firstSteps();
        await clearTokens();
        await secureStore.remove(LEAVING).catch(ignore);
        await forgetAnswers();
        sessionNumber += 1;
        publish({ user: null, onboardingCompleted: false });
        void deletion.settle();
        askWhenOnline(endOnServer);
      } finally {
        leaving = null;
      }
    })();
    return leaving;
  };

  /** Gives whether the server has answered, be it with a refusal. */
  const askForProfile = async (wait?: number): Promise<boolean> => {
    const asking = sessionNumber;
    const stillCounts = member.startQuestion();
    try {
      const profile = await profileInTime(wait);
      // The member's first page doesn't wait for the disk.
      if (stillCounts()) void member.adopt(profile);
      return true;
    } catch (error) {
      if (!isAuthRejection(error)) return false;
      await ownEnd;
      if (!stillIn(asking)) return true;
      const user = state.user ?? (await loadCachedMe())?.user;
      if (user) await deletion.doubt(user.id);
      const tellWhy = async () => {
        for (const task of tasks) await attempt(async () => task.refused?.(lastSessionEnd()));
      };
      if (stillIn(asking)) await leave('session ended', tellWhy);
      return true;
    }
  };

  const renewUser = (isSeen: boolean) => {
    if (isSeen && state.user && !leaving) member.renew();
  };

  const askWhenOnline = (question: () => Promise<boolean>) => {
    stopAskingAgain();
    stopAskingAgain = askUntilAnswered(question);
  };

  const endOnServer = async () => {
    const end = async (refreshToken: string) => {
      await logoutRequest(refreshToken);
      unended.delete(refreshToken);
    };
    await Promise.all([...unended].map(end));
    return true;
  };

  const restore = async () => {
    try {
      const [tokens, isLeaving, saved] = await Promise.all([
        getStoredTokens(),
        secureStore.get(LEAVING),
        loadCachedMe(),
        initDrafts(),
      ]);
      if (isLeaving === 'signs out') {
        await Promise.all(tasks.map(({ unregister }) => attempt(unregister)));
      }
      if (isLeaving) {
        if (tokens.refreshToken) unended.add(tokens.refreshToken);
        await clearTokens();
        await secureStore.remove(LEAVING).catch(ignore);
        askWhenOnline(endOnServer);
      }
      if (!tokens.accessToken || isLeaving) {
        void forgetAnswers();
      } else {
        const language = saved?.user.languagePreference;
        const texts = textsInTime(language);
        if (!(await askForProfile(saved ? START_WAIT_MS : undefined)) && saved) {
          publish(saved);
          askWhenOnline(askForProfile);
        }
        await texts;
        // Where nothing was saved, or another one was chosen elsewhere.
        const newLanguage = state.user?.languagePreference;
        if (newLanguage !== language) await textsInTime(newLanguage);
      }
    } catch {
      // The phone's store can fail for a moment. What it holds stays, and signing in is a way on.
    }
    publish({ isLoading: false });
    void deletion.settleOthers(state.user?.id);
  };

  const signOutLocally = () =>
    leave('session ended', async () => {
      for (const task of tasks) await attempt(task.forget);
    });

  const endingSession = (work: () => Promise<void>): Promise<void> => {
    const end = work();
    ownEnd = end.catch(ignore);
    return end;
  };

  const actions = {
    login: async (credentials: Credentials): Promise<LoginOutcome> => {
      const answer = await signIn(loginRequest(credentials));
      return answer.twoFactorRequired
        ? { twoFactorRequired: true, twoFactorToken: answer.twoFactorToken }
        : { twoFactorRequired: false };
    },

    completeTwoFactorLogin: async (twoFactorToken: string, code: string): Promise<void> => {
      await signIn(verifyTwoFactorLoginRequest({ twoFactorToken, code }));
    },

    signup: async (data: SignupData): Promise<void> => {
      await signIn(createAccount(data));
    },

    /** Signs out on the phone and on the server. */
    logout: (): Promise<void> =>
      leave('signs out', async () => {
        if (state.user) await clearDraftsForSignOutWithin(state.user.id);
        for (const task of tasks) {
          await attempt(task.forget);
          await attempt(task.unregister);
        }
        await attempt(async () => {
          const { refreshToken } = await getStoredTokens();
          if (refreshToken) unended.add(refreshToken);
          await endOnServer();
        });
      }),

    /**
     * The saved profile keeps its mark until the server confirms it, which is asked for at once: without it, the app opened
     * anew without a network would ask a new member all the first questions again.
     */
    markOnboardingCompleted: () => {
      publish({ onboardingCompleted: true });
      askWhenOnline(async () => {
        await member.refresh();
        return true;
      });
    },

    updateProfile: member.update,
    refreshUser: member.refresh,

    /** The server ends every session with it, this one too. */
    changePassword: (passwords: { currentPassword: string; newPassword: string }): Promise<void> =>
      endingSession(async () => {
        await untilKnown(() => changePasswordRequest(passwords));
        void signOutLocally();
      }),

    deleteAccount: async (data: { password: string }): Promise<void> => {
      const { user } = state;
      if (!user) throw new Error('Nobody is signed in');
      await endingSession(() => deletion.carryOut(user.id, data));
    },
  };

  return {
    actions,
    state: () => state,
    subscribe: listeners.subscribe,
    /** Restores the stored session, or takes up the one that is open; gives the way to stop. */
    start: () => {
      if (!hasBegun) void restore();
      else if (state.user && !leaving) askWhenOnline(askForProfile);
      hasBegun = true;
      // Only the profile tells whether this member is signed out: a change of password elsewhere does it.
      let asking = false;
      const unsubscribe = onTokensRefused(async () => {
        if (!state.user || leaving || asking) return;
        asking = true;
        await askForProfile().catch(ignore);
        asking = false;
      });
      const stopRenewing = focusManager.subscribe(renewUser);
      return () => {
        unsubscribe();
        stopRenewing();
        stopAskingAgain();
      };
    },
  };
};

export type Session = ReturnType<typeof createSession>;
