import type { SessionExercise } from '../../../src/api/training/workoutSessions';
import type { WorkoutDetail } from '../../../src/api/training/workouts';
import { targetsOf } from '../../../src/lib/training/targetsOf';
import { exerciseById } from '../../content/exerciseCatalogue';
import type { Settings } from '../../frame/settings';
import type { StoredExercise } from '../../store/workouts';
import { toExercise, withPicture } from '../workout/exerciseRecord';

const LETTERS = 'ABCDEFGHIJKLMNOPQRSTUVWXYZ';

type NewExercise = Omit<StoredExercise, 'id' | 'memberId' | 'sessionId'>;

/** What a session of the workout begins with: its rows in order, those done in turn with a letter in common. */
export const exercisesOf = ({ sections, exercises }: WorkoutDetail): NewExercise[] => {
  const inTurn = (sections ?? []).filter(({ format }) => format !== 'straight').map(({ id }) => id);
  return exercises.map(({ id, sectionId, exercise, order, ...row }, index) => ({
    workoutExerciseId: id,
    exerciseId: exercise.id,
    position: index + 1,
    phase: row.phase,
    ...targetsOf(row),
    restSeconds: row.restSeconds ?? null,
    supersetGroup: (sectionId && LETTERS[inTurn.indexOf(sectionId)]) || null,
    source: row.source ?? 'plan',
    setByCoach: row.setByCoach ?? false,
    targetWeightKg: row.targetWeightKg ?? null,
    coachNote: row.coachNote ?? null,
  }));
};

/** Rows in session order as the app knows them, counted within each phase. */
export const toSessionExercises = (rows: StoredExercise[], settings: Settings): SessionExercise[] => {
  const orders = { warmup: 0, main: 0, cooldown: 0 };
  return rows.map(({ memberId, sessionId, position, ...row }) => {
    orders[row.phase] += 1;
    const exercise = withPicture(toExercise(exerciseById.get(row.exerciseId)!), settings);
    return { ...row, order: orders[row.phase], exercise };
  });
};
