import type { PlannedWorkout } from '../../../api/training/plans';
import type { WorkoutSession } from '../../../api/training/workoutSessions';
import type { WorkoutDetail } from '../../../api/training/workouts';
import { translate } from '../../../i18n/translate';
import { formatTimeOfDay } from '../../../lib/dates/clockTimes';
import { formatNumber } from '../../../lib/formatNumber';
import type { Measures } from '../../../lib/measures/measures';
import { exerciseWord } from '../../../lib/training/exerciseWords';

/** How much work waits: in exercises once they are known, before that by how hard it is. */
export const workoutMeta = ({ durationMinutes, intensity }: PlannedWorkout, detail?: WorkoutDetail) =>
  detail?.exercises.length
    ? translate('ui.today.today.exercisesMinutes', {
        count: detail.exercises.length,
        minutes: durationMinutes,
      })
    : translate('ui.today.today.minutesIntensity', {
        minutes: durationMinutes,
        intensity: exerciseWord(intensity),
      });

/** Workouts of the member's own belong to no programme. */
export const withProgram = (programName: string | null | undefined, text: string) =>
  programName ? `${programName} · ${text}` : text;

export const setsSoFar = ({ programName, totalSets }: WorkoutSession) =>
  withProgram(programName, translate('ui.today.today.setsLoggedSoFar', { count: totalSets }));

/** What was done, and when it was over. */
export const completedSummary = (
  { durationMinutes, totalVolumeKg, completedAt }: WorkoutSession,
  { wt, wtUnit }: Pick<Measures, 'wt' | 'wtUnit'>,
) =>
  [
    durationMinutes != null && translate('ui.today.today.minutesValue', { minutes: durationMinutes }),
    totalVolumeKg > 0 && `${formatNumber(Math.round(wt(totalVolumeKg)))} ${wtUnit}`,
    translate('ui.today.today.finishedAt', { time: formatTimeOfDay(completedAt ?? '') }),
  ]
    .filter(Boolean)
    .join(' · ');
