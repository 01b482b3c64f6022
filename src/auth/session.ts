import { focusManager } from '@tanstack/react-query';
import { changePassword as changePasswordRequest } from '../api/account/account';
import {
  type Credentials,
  loginRequest,
  type Profile,
  type SignedInResponse,
  type SignupData,
  verifyTwoFactorLoginRequest,
} from '../api/account/auth';
import { clearPersistedCache } from '../api/cache/queryClient';
import {
  clearTokens,
  getStoredTokens,
  lastSessionEnd,
  onTokensRefused,
  storeTokens,
} from '../api/http/tokens';
import { withTimeout } from '../lib/withTimeout';
import { secureStore } from '../platform/secureStore';
import { createAccountDeletion } from './accountDeletion';
import { askUntilAnswered } from './askUntilAnswered';
import { clearCachedMe, loadCachedMe } from './cachedProfile';
import { createAccount } from './createAccount';
import { createSignIn } from './createSignIn';
import { clearDraftsForSignOutWithin, initDrafts } from './drafts';
import { textsInTime } from './memberLanguage';
import { createMemberProfile } from './memberProfile';
import { createUntoldLogouts } from './sessionRequests';
import { createSessionStore } from './sessionStore';
import type { SessionTask } from './sessionTask';

const SIGN_OUT_STEP_WAIT_MS = 3000;
/** A member whose profile is on the phone waits no longer for news of it on a dead connection. */
const START_WAIT_MS = 1000;

/** In the vault while a sign-out goes on. It takes seconds on a bad network, and whoever closes the app meanwhile means it all the same. */
const SIGN_OUT_KEY = 'quvera.leaving';
/** The member asked for it on this phone, or the session is over for another reason. */
type SignOutKind = 'signs out' | 'session ended';

const ignore = () => undefined;

/** A step that may fail or hang without holding anybody up. Gives whether it is done. */
const attempt = async (step: (() => Promise<unknown>) | undefined): Promise<boolean> => {
  try {
    return (await withTimeout(SIGN_OUT_STEP_WAIT_MS, step?.())) !== false;
  } catch {
    return false;
  }
};

/** What the phone keeps of the server's answers lies in its ordinary store. */
const forgetAnswers = async () => {
  await clearCachedMe();
  await clearPersistedCache().catch(ignore);
};

/** Brings members in and out. What follows from that for the rest of the app stands in the store and the tasks. */
export const createSession = (tasks: SessionTask[]) => {
  const store = createSessionStore(tasks);
  const { state, setState, subscribe } = store;
  const logouts = createUntoldLogouts();
  let signingOut: Promise<void> | null = null;
  /** A new password or the end of the account. Another request may hear that the session is over before these do. */
  let endingByMember: Promise<unknown> = Promise.resolve();
  let hasStarted = false;
  let stopAsking = () => {};

  const isSignedIn = () => state().user !== null && !signingOut;

  /** A new question takes the place of the last one. */
  const keepAsking = (question: () => Promise<unknown>) => {
    stopAsking();
    stopAsking = askUntilAnswered(question);
  };

  const deletion = createAccountDeletion(async (memberId) => {
    let isDone = await clearDraftsForSignOutWithin(memberId);
    for (const task of tasks) isDone = (await attempt(async () => task.erase?.(memberId))) && isDone;
    if (state().user?.id === memberId) await signOutLocally();
    return isDone;
  });

  const member = createMemberProfile({
    store,
    isSigningOut: () => signingOut !== null,
    onNews: deletion.remember,
    onRefused: async (isStillIn) => {
      await endingByMember;
      if (!isStillIn()) return;
      const user = state().user ?? (await loadCachedMe())?.user;
      if (user) await deletion.doubt(user.id);
      if (!isStillIn()) return;
      await signOut('session ended', async () => {
        for (const task of tasks) await attempt(async () => task.refused?.(lastSessionEnd()));
      });
    },
  });

  const signIn = createSignIn(async ({ tokens, ...profile }: SignedInResponse, refuseIfGivenUp) => {
    refuseIfGivenUp();
    const texts = textsInTime(profile.user.languagePreference);
    member.dropQuestions();
    stopAsking();
    await secureStore.remove(SIGN_OUT_KEY).catch(ignore);
    // Another tab of a browser, or a session that ended with a refused refresh, may have left those of somebody else. With the new
    // tokens beside them, whoever opens the app now would act as one member in the other's account.
    await forgetAnswers();
    await storeTokens(tokens.accessToken, tokens.refreshToken);
    keepAsking(logouts.tell);
    for (const task of tasks) await attempt(async () => task.signingIn?.(profile.user.id));
    await texts;
    try {
      refuseIfGivenUp();
    } catch (givenUp) {
      await clearTokens();
      throw givenUp;
    }
    await member.adopt(profile);
    void deletion.settleOthers(profile.user.id);
  });

  /**
   * Every way out of a session comes through here, one at a time: a second tap on "Log Out" that went its
   * own way could end up deleting the tokens of the next member.
   */
  const signOut = (kind: SignOutKind, firstSteps: () => Promise<void>): Promise<void> => {
    signingOut ??= (async () => {
      stopAsking();
      try {
        await secureStore.set(SIGN_OUT_KEY, kind).catch(ignore);
        await firstSteps();
        await clearTokens();
        await secureStore.remove(SIGN_OUT_KEY).catch(ignore);
        await forgetAnswers();
        member.dropQuestions();
        setState({ user: null, onboardingCompleted: false });
        void deletion.settle();
        keepAsking(logouts.tell);
      } finally {
        signingOut = null;
      }
    })();
    return signingOut;
  };

  const signOutLocally = () =>
    signOut('session ended', async () => {
      for (const task of tasks) await attempt(task.forget);
    });

  /** The app was closed in the middle of it. The start doesn't wait until the saved answers are gone: every sign-in does. */
  const finishSignOut = async (kind: SignOutKind) => {
    if (kind === 'signs out') await Promise.all(tasks.map(({ unregister }) => attempt(unregister)));
    await logouts.add();
    await clearTokens();
    await secureStore.remove(SIGN_OUT_KEY).catch(ignore);
    void forgetAnswers();
    keepAsking(logouts.tell);
  };

  /** `saved` is the profile that the phone has: without an answer the app opens with it. */
  const reopen = async (saved: Profile | null) => {
    const language = saved?.user.languagePreference;
    const texts = textsInTime(language);
    if (!(await member.ask(saved ? START_WAIT_MS : undefined)) && saved) {
      setState(saved);
      keepAsking(member.ask);
    }
    await texts;
    // Where nothing was saved, or another one was chosen elsewhere.
    const newLanguage = state().user?.languagePreference;
    if (newLanguage !== language) await textsInTime(newLanguage);
  };

  const restore = async () => {
    try {
      const [tokens, unfinishedSignOut, saved] = await Promise.all([
        getStoredTokens(),
        secureStore.get(SIGN_OUT_KEY),
        loadCachedMe(),
        initDrafts(),
      ]);
      if (unfinishedSignOut) await finishSignOut(unfinishedSignOut as SignOutKind);
      else if (tokens.accessToken) await reopen(saved);
      else void forgetAnswers();
    } catch {
      // The phone's store can fail for a moment. What it holds stays, and signing in is a way on.
    }
    setState({ isLoading: false });
    void deletion.settleOthers(state().user?.id);
  };

  const endSession = (work: () => Promise<void>): Promise<void> => {
    const end = work();
    endingByMember = end.catch(ignore);
    return end;
  };

  const actions = {
    login: (credentials: Credentials) => signIn(loginRequest(credentials)),
    completeTwoFactorLogin: (twoFactorToken: string, code: string) =>
      signIn(verifyTwoFactorLoginRequest({ twoFactorToken, code })),
    signup: (data: SignupData) => signIn(createAccount(data)),

    /** Signs out on the phone and on the server. */
    logout: (): Promise<void> =>
      signOut('signs out', async () => {
        const { user } = state();
        if (user) await clearDraftsForSignOutWithin(user.id);
        for (const task of tasks) {
          await attempt(task.forget);
          await attempt(task.unregister);
        }
        await attempt(() => logouts.add().then(logouts.tell));
      }),

    /**
     * The saved profile keeps its mark until the server confirms it, which is asked for at once: without it, the app opened
     * anew without a network would ask a new member all the first questions again.
     */
    markOnboardingCompleted: () => {
      setState({ onboardingCompleted: true });
      keepAsking(member.refresh);
    },

    updateProfile: member.update,
    refreshUser: member.refresh,

    /** The server ends every session with it, this one too. */
    changePassword: (passwords: { currentPassword: string; newPassword: string }): Promise<void> =>
      endSession(async () => {
        await changePasswordRequest(passwords);
        void signOutLocally();
      }),

    deleteAccount: async (data: { password: string }): Promise<void> => {
      const { user } = state();
      if (!user) throw new Error('Nobody is signed in');
      await endSession(() => deletion.carryOut(user.id, data));
    },
  };

  return {
    actions,
    state,
    subscribe,
    /** Restores the stored session, or takes up the one that is open; gives the way to stop. */
    start: () => {
      if (isSignedIn()) keepAsking(member.ask);
      else if (!hasStarted) void restore();
      hasStarted = true;
      // Only the profile tells whether this member is signed out: a change of password elsewhere does it.
      let asking = false;
      const askAfterRefusal = async () => {
        if (asking || !isSignedIn()) return;
        asking = true;
        await member.ask().catch(ignore);
        asking = false;
      };
      const renew = (isSeen: boolean) => {
        if (isSeen && isSignedIn()) member.renew();
      };
      const stops = [onTokensRefused(askAfterRefusal), focusManager.subscribe(renew), () => stopAsking()];
      return () => {
        for (const stop of stops) stop();
      };
    },
  };
};

export type Session = ReturnType<typeof createSession>;
