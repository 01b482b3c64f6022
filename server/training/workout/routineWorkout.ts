import type { Difficulty } from '../../../src/api/training/exercises';
import type { WorkoutDetail } from '../../../src/api/training/workouts';
import { TRAINING_LEVELS } from '../../../src/lib/account/assessmentOptions';
import { DEFAULT_REST_SECONDS } from '../../../src/lib/training/defaultRest';
import { exerciseById } from '../../content/exerciseCatalogue';
import type { StoredRoutine } from '../../store/workouts';
import { toExercise } from './exerciseRecord';
import { minutesOf, type Part } from './workoutParts';

const LEAST_SECONDS = 30;

/** Exactly what the member chose: nothing is exchanged or cut. */
export const routineWorkout = ({ id, name, exercises }: StoredRoutine): WorkoutDetail => {
  const parts = exercises.map(({ exerciseId, targetSets, targetReps, restSeconds }, index): Part => {
    const exercise = exerciseById.get(exerciseId)!;
    const amount = exercise.isTimed ? Math.max(LEAST_SECONDS, targetReps) : targetReps;
    // The same from one workout to the next, so that each pick is compared with what was done for it last time.
    const earlier = exercises.slice(0, index).filter((row) => row.exerciseId === exerciseId).length;
    const rowId = `${id}.${exerciseId}${earlier ? `.${earlier + 1}` : ''}`;
    return {
      phase: 'main',
      sets: targetSets,
      rest: restSeconds ?? DEFAULT_REST_SECONDS,
      rows: [{ id: rowId, exercise, from: amount, to: amount }],
    };
  });
  const levels = parts.flatMap(({ rows }) =>
    rows.map(({ exercise }) => TRAINING_LEVELS.indexOf(exercise.difficulty)),
  );
  return {
    id,
    name,
    durationMinutes: minutesOf(parts),
    intensity: TRAINING_LEVELS[Math.max(0, ...levels)] as Difficulty,
    note: null,
    program: null,
    sections: [],
    exercises: parts.flatMap(({ phase, sets, rest, rows }, index) =>
      rows.map(({ id: rowId, exercise, from }) => ({
        id: rowId,
        sectionId: null,
        phase,
        order: index + 1,
        targetSets: sets,
        targetReps: exercise.isTimed ? 1 : from,
        targetSeconds: exercise.isTimed ? from : null,
        restSeconds: rest,
        exercise: toExercise(exercise),
      })),
    ),
  };
};
