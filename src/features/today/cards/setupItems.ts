import type { OnboardingProfile } from '../../../api/account/onboarding';
import type { WorkoutSession } from '../../../api/training/workoutSessions';
import type { TextKey } from '../../../i18n/translate';
import { PARTNER_PROGRAMS_ENABLED } from '../../../lib/releaseFlags';

export type SetupKey = 'goal' | 'body' | 'safety' | 'food' | 'notifications' | 'workout' | 'gym';

export type SetupItem = {
  key: SetupKey;
  done: boolean;
  /** What it says once it is done. */
  labelKey: TextKey;
  openKey: TextKey;
  /** Doesn't count towards the progress. */
  optional?: true;
};

type SetupRecords = {
  profile: Partial<OnboardingProfile>;
  history: readonly Pick<WorkoutSession, 'status'>[];
  hasGym: boolean;
  /** Whether the phone lets the app remind the member. */
  notifications: boolean;
};

/** The first things to do after joining. */
export const setupItems = ({ profile, history, hasGym, notifications }: SetupRecords): SetupItem[] => {
  const { goals = [], heightCm, weightKg, dietType, healthDataSkippedAt } = profile;
  const items: (SetupItem | false)[] = [
    {
      key: 'goal',
      done: goals.length > 0,
      labelKey: 'ui.components.setupChecklistCard.itemGoal',
      openKey: 'ui.components.setupChecklistCard.openGoal',
    },
    {
      key: 'body',
      done: heightCm != null && weightKg != null,
      labelKey: 'ui.components.setupChecklistCard.itemBody',
      openKey: 'ui.components.setupChecklistCard.openBody',
    },
    Boolean(healthDataSkippedAt) && {
      key: 'safety',
      done: false,
      labelKey: 'ui.components.setupChecklistCard.itemSafety',
      openKey: 'ui.components.setupChecklistCard.openSafety',
    },
    {
      key: 'food',
      done: Boolean(dietType),
      labelKey: 'ui.components.setupChecklistCard.itemFood',
      openKey: 'ui.components.setupChecklistCard.openFood',
    },
    {
      key: 'notifications',
      done: notifications,
      labelKey: 'ui.components.setupChecklistCard.itemNotifications',
      openKey: 'ui.components.setupChecklistCard.openNotifications',
    },
    {
      key: 'workout',
      done: history.some(({ status }) => status === 'completed'),
      labelKey: 'ui.components.setupChecklistCard.itemWorkout',
      openKey: 'ui.components.setupChecklistCard.openWorkout',
    },
    PARTNER_PROGRAMS_ENABLED && {
      key: 'gym',
      done: hasGym,
      optional: true,
      labelKey: 'ui.components.setupChecklistCard.itemGym',
      openKey: 'ui.components.setupChecklistCard.openGym',
    },
  ];
  return items.filter((item) => item !== false);
};
