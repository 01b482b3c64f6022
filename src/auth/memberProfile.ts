import { type ProfileChanges, updateProfile } from '../api/account/account';
import type { Profile } from '../api/account/auth';
import { FRESH_MS, queryClient } from '../api/cache/queryClient';
import { mayBeDone } from '../api/http/errors';
import { WORKOUT_SETTINGS_KEY } from '../api/training/workoutSettings';
import { createTurns } from '../lib/createTurns';
import { saveCachedMe } from './cachedProfile';
import { profileInTime } from './sessionRequests';

const ignore = () => undefined;

/** What the profile has to know of the session that it belongs to. */
type SessionAround = {
  /** Another one after each sign-in and sign-out. */
  session: () => number;
  stillIn: (session: number) => boolean;
  onboardingCompleted: () => boolean;
  onNews: (profile: Profile) => void;
};

/** What the app knows of who is signed in: kept on the phone, renewed, and changed. */
export const createMemberProfile = ({ session, stillIn, onboardingCompleted, onNews }: SessionAround) => {
  const inTurn = createTurns();
  /** The next begins when a change is sent, and again when it is answered. */
  let changeNumber = 0;
  let askedAt = 0;

  const adopt = (profile: Profile): Promise<void> => {
    askedAt = Date.now();
    onNews(profile);
    return saveCachedMe(profile);
  };

  /** Gives what tells, once a question is answered, whether the answer still counts: not where it would take back a choice. */
  const startQuestion = () => {
    const [asking, change] = [session(), changeNumber];
    return () => stillIn(asking) && change === changeNumber;
  };

  /** Takes over what the account has, be it from another phone, unless that doesn't know yet that the first questions are over. */
  const refresh = async (): Promise<void> => {
    const stillCounts = startQuestion();
    const profile = await profileInTime();
    if (profile.onboardingCompleted && stillCounts()) await adopt(profile);
  };

  return {
    adopt,
    startQuestion,
    refresh,

    /** The member is asked for with the answers of the page that they see again, and is fresh as long as these are. */
    renew: () => {
      if (Date.now() - askedAt < FRESH_MS) return;
      askedAt = Date.now();
      refresh().catch(ignore);
    },

    /** One after the other: of two quick changes the later one wins. */
    update: (changes: ProfileChanges): Promise<void> => {
      const asking = session();
      return inTurn(async () => {
        if (asking !== session()) throw new Error('Whoever changed this has signed out');
        changeNumber += 1;
        const user = await updateProfile(changes)
          .finally(() => {
            changeNumber += 1;
          })
          .catch((failure) => {
            // It may be saved all the same, and pages would go on showing the choice of before.
            if (mayBeDone(failure)) void refresh().catch(ignore);
            throw failure;
          });
        if (changes.unitPreferences || changes.unitSystem) {
          // A new unit of weight is that of the workouts, too.
          void queryClient.invalidateQueries({ queryKey: WORKOUT_SETTINGS_KEY });
        }
        if (stillIn(asking)) await adopt({ user, onboardingCompleted: onboardingCompleted() });
      });
    },
  };
};
