import { type ProfileChanges, updateProfile } from '../api/account/account';
import type { Profile } from '../api/account/auth';
import { FRESH_MS, queryClient } from '../api/cache/queryClient';
import { isOutcomeUnknown } from '../api/http/errors';
import { WORKOUT_SETTINGS_KEY } from '../api/training/workoutSettings';
import { createSerialQueue } from '../lib/createSerialQueue';
import { isAuthRejection, saveCachedMe } from './cachedProfile';
import { profileInTime } from './sessionRequests';
import type { SessionStore } from './sessionStore';

const ignore = () => undefined;

type Options = {
  store: SessionStore;
  isSigningOut: () => boolean;
  onNews: (memberId: string) => void;
  /** The server doesn't know the session any more in which it was asked. */
  onRefused: (isStillIn: () => boolean) => Promise<void>;
};

/** What the app knows of who is signed in: kept on the phone, asked for, and changed. */
export const createMemberProfile = ({ store, isSigningOut, onNews, onRefused }: Options) => {
  const enqueue = createSerialQueue();
  /** Another one after each sign-in and sign-out. */
  let session = 0;
  /** The next begins when a change is sent, and again when it is answered. */
  let changeNumber = 0;
  let askedAt = 0;

  /** What the server says about a member counts only in the session that asked. */
  const stillIn = (asking: number) => asking === session && !isSigningOut();

  const adopt = ({ user, onboardingCompleted }: Profile): Promise<void> => {
    askedAt = Date.now();
    store.setState({ user, onboardingCompleted });
    onNews(user.id);
    return saveCachedMe({ user, onboardingCompleted });
  };

  /** Gives what tells, once a question is answered, whether the answer still counts: not where it would take back a choice. */
  const startQuestion = () => {
    const [asking, change] = [session, changeNumber];
    return () => stillIn(asking) && change === changeNumber;
  };

  /** Takes over what the account has, be it from another phone, unless that doesn't know yet that the first questions are over. */
  const refresh = async (): Promise<void> => {
    const stillCounts = startQuestion();
    const profile = await profileInTime();
    if (profile.onboardingCompleted && stillCounts()) await adopt(profile);
  };

  /** Gives whether the server has answered, be it with a refusal. */
  const ask = async (wait?: number): Promise<boolean> => {
    const asking = session;
    const stillCounts = startQuestion();
    try {
      const profile = await profileInTime(wait);
      // The member's first page doesn't wait for the disk.
      if (stillCounts()) void adopt(profile);
    } catch (error) {
      if (!isAuthRejection(error)) return false;
      await onRefused(() => stillIn(asking));
    }
    return true;
  };

  return {
    adopt,
    ask,
    refresh,
    /** From here on, what the server says to a question of before concerns nobody any more. */
    dropQuestions: () => {
      session += 1;
    },

    /** The member is asked for with the answers of the page that they see again, and is fresh as long as these are. */
    renew: () => {
      if (Date.now() - askedAt < FRESH_MS) return;
      askedAt = Date.now();
      refresh().catch(ignore);
    },

    /** One after the other: of two quick changes the later one wins. */
    update: (changes: ProfileChanges): Promise<void> => {
      const asking = session;
      return enqueue(async () => {
        if (asking !== session) throw new Error('Whoever changed this has signed out');
        changeNumber += 1;
        const user = await updateProfile(changes)
          .finally(() => {
            changeNumber += 1;
          })
          .catch((failure) => {
            // It may be saved all the same, and pages would go on showing the choice of before.
            if (isOutcomeUnknown(failure)) void refresh().catch(ignore);
            throw failure;
          });
        if (changes.unitPreferences || changes.unitSystem) {
          // A new unit of weight is that of the workouts, too.
          void queryClient.invalidateQueries({ queryKey: WORKOUT_SETTINGS_KEY });
        }
        if (stillIn(asking)) await adopt({ user, onboardingCompleted: store.state().onboardingCompleted });
      });
    },
  };
};
