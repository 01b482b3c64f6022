import type { TextKey } from '../../../i18n/translate';

/** What a rating from 1 to 10 means. */
export const effortKey = (rpe: number): TextKey => {
  if (rpe <= 3) return 'ui.train.activeWorkout.rpeEasy';
  if (rpe <= 6) return 'ui.train.activeWorkout.rpeModerate';
  if (rpe <= 8) return 'ui.train.activeWorkout.rpeHard';
  return rpe === 9 ? 'ui.train.activeWorkout.rpeVeryHard' : 'ui.train.activeWorkout.rpeMax';
};
