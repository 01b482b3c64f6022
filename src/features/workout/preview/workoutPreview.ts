import { exerciseCoach } from '../../../api/coaching/coachPlan';
import type { ExerciseRest, WorkoutSettings } from '../../../api/training/workoutSettings';
import type {
  WorkoutDetail,
  WorkoutExercise,
  WorkoutPhase,
  WorkoutSection,
} from '../../../api/training/workouts';
import type { TextKey, translate as Translate } from '../../../i18n/translate';
import { formatMmSs } from '../../../lib/dates/clockTimes';
import { DEFAULT_REST_SECONDS } from '../../../lib/training/defaultRest';
import { exerciseWord } from '../../../lib/training/exerciseWords';
import { isTimed, prescription, rirHint, targetText } from '../exerciseTargets';
import { PHASES } from '../sessionExercises';

export const PHASE_KEYS: Record<WorkoutPhase, TextKey> = {
  warmup: 'ui.train.workoutDetail.phaseWarmup',
  main: 'ui.train.workoutDetail.phaseMain',
  cooldown: 'ui.train.workoutDetail.phaseCooldown',
};

type SectionGroup = { section: WorkoutSection; rows: WorkoutExercise[] };
export type PhaseGroup = { phase: WorkoutPhase; rows: WorkoutExercise[] };

/** A coach's sections first, then by phase whatever stands in none of them. */
export const workoutGroups = ({
  sections,
  exercises,
}: Pick<WorkoutDetail, 'sections' | 'exercises'>): { sections: SectionGroup[]; phases: PhaseGroup[] } => {
  const known = new Set(sections?.map(({ id }) => id));
  const free = exercises.filter(({ sectionId }) => !sectionId || !known.has(sectionId));
  return {
    sections: (sections ?? [])
      .map((section) => ({ section, rows: exercises.filter(({ sectionId }) => sectionId === section.id) }))
      .filter(({ rows }) => rows.length > 0),
    phases: PHASES.map((phase) => ({ phase, rows: free.filter((row) => row.phase === phase) })).filter(
      ({ rows }) => rows.length > 0,
    ),
  };
};

/** Before the member has chosen: the main part is open, and what a coach has a say in. */
export const startsOpen = ({ phase, rows }: PhaseGroup): boolean =>
  phase === 'main' || rows.some((row) => exerciseCoach(row).fromCoach);

/** Empty for a section whose exercises are simply done one after the other. */
export const roundsText = (section: WorkoutSection, translate: typeof Translate): string => {
  const { format, rounds, restBetweenRoundsSec } = section;
  if (format === 'straight') return '';
  return restBetweenRoundsSec
    ? translate('ui.train.coachTargets.roundsRest', {
        count: rounds,
        time: formatMmSs(restBetweenRoundsSec),
      })
    : translate('ui.train.coachTargets.rounds', { count: rounds });
};

export const targetLine = (row: WorkoutExercise, translate: typeof Translate): string => {
  const { targetSets, targetRepsMax, exercise } = row;
  const isPlain = targetRepsMax == null && !isTimed(row);
  return isPlain
    ? translate('ui.train.workoutDetail.exerciseLine', {
        count: targetSets,
        reps: targetText(row, translate),
        muscle: exerciseWord(exercise.muscleGroup),
      })
    : translate('ui.train.coachTargets.lineWithMuscle', {
        prescription: prescription(row, translate),
        muscle: exerciseWord(exercise.muscleGroup),
      });
};

/** What is to be kept in reserve in all sets that name it, to be said once for all; null where it differs. */
export const sharedReserve = (rows: WorkoutExercise[], translate: typeof Translate): string | null => {
  const hints = new Set(rows.flatMap((row) => rirHint(row, translate) ?? []));
  return hints.size === 1 ? [...hints][0]! : null;
};

/** The plan's rest, else what the member set for this exercise, else for all. */
export const restSecondsFor = (
  { restSeconds, exercise }: Pick<WorkoutExercise, 'restSeconds' | 'exercise'>,
  rests: readonly ExerciseRest[] | undefined,
  settings: Pick<WorkoutSettings, 'restTimerSeconds'> | undefined,
): number =>
  restSeconds ??
  rests?.find(({ exerciseId }) => exerciseId === exercise.id)?.restSeconds ??
  settings?.restTimerSeconds ??
  DEFAULT_REST_SECONDS;
