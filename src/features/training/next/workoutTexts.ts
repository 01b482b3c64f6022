import type { NextWorkout } from '../../../api/training/plans';
import type { WorkoutSession } from '../../../api/training/workoutSessions';
import type { WorkoutDetail } from '../../../api/training/workouts';
import { translate } from '../../../i18n/translate';
import { formatTimeOfDay } from '../../../lib/dates/clockTimes';
import type { Measures } from '../../../lib/measures/measures';

export type PlannedWorkout = NonNullable<NextWorkout['workout']>;

export const capitalise = (text: string) => text.charAt(0).toUpperCase() + text.slice(1);

/** How much work waits: in exercises once they are known, before that by how hard it is. */
export const workoutMeta = ({ durationMinutes, intensity }: PlannedWorkout, detail?: WorkoutDetail) =>
  detail?.exercises.length
    ? translate('ui.today.today.exercisesMinutes', {
        count: detail.exercises.length,
        minutes: durationMinutes,
      })
    : translate('ui.today.today.minutesIntensity', {
        minutes: durationMinutes,
        intensity: capitalise(intensity),
      });

/** Workouts of the member's own belong to no programme. */
export const setsSoFar = ({ programName, totalSets }: WorkoutSession) =>
  translate('ui.today.today.setsLoggedSoFar', { program: programName, count: totalSets }).replace(/^ · /, '');

/** What was done, and when it was over. */
export const completedSummary = (
  { durationMinutes, totalVolumeKg, completedAt }: WorkoutSession,
  { wt, wtUnit }: Pick<Measures, 'wt' | 'wtUnit'>,
) =>
  [
    durationMinutes != null && translate('ui.today.today.minutesValue', { minutes: durationMinutes }),
    totalVolumeKg > 0 && `${Math.round(wt(totalVolumeKg)).toLocaleString()} ${wtUnit}`,
    translate('ui.today.today.finishedAt', { time: formatTimeOfDay(completedAt ?? '') }),
  ]
    .filter(Boolean)
    .join(' · ');
