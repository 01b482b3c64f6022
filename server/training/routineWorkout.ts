import type { Difficulty } from '../../src/api/exercises';
import type { WorkoutDetail } from '../../src/api/workouts';
import { TRAINING_LEVELS } from '../../src/lib/assessmentOptions';
import { exerciseById } from '../content/exerciseCatalogue';
import type { StoredRoutine } from '../store/workouts';
import { toExercise } from './exerciseRecord';
import { minutesOf, type Part } from './workoutParts';

const USUAL_REST_SECONDS = 60;
const LEAST_SECONDS = 30;

/**
 * Sets are found by their exercise: one that was picked twice becomes one row, with the sets of both and as many
 * repetitions as either asks for.
 */
const withoutDoubles = (exercises: StoredRoutine['exercises']) =>
  [...new Set(exercises.map(({ exerciseId }) => exerciseId))].map((exerciseId) => {
    const picks = exercises.filter((row) => row.exerciseId === exerciseId);
    const reps = picks.map(({ targetReps }) => targetReps);
    return {
      exerciseId,
      sets: picks.reduce((sum, { targetSets }) => sum + targetSets, 0),
      least: Math.min(...reps),
      most: Math.max(...reps),
      rest: picks[0]?.restSeconds ?? USUAL_REST_SECONDS,
    };
  });

/** Exactly what the member chose: nothing is exchanged or cut. */
export const routineWorkout = ({ id, name, exercises }: StoredRoutine): WorkoutDetail => {
  const parts = withoutDoubles(exercises).map(({ exerciseId, sets, least, most, rest }): Part => {
    const exercise = exerciseById.get(exerciseId)!;
    const [from, to] = exercise.isTimed
      ? [Math.max(LEAST_SECONDS, least), Math.max(LEAST_SECONDS, most)]
      : [least, most];
    return { phase: 'main', sets, rest, rows: [{ id: `${id}.${exerciseId}`, exercise, from, to }] };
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
      rows.map(({ id: rowId, exercise, from, to }) => ({
        id: rowId,
        sectionId: null,
        phase,
        order: index + 1,
        targetSets: sets,
        targetReps: exercise.isTimed ? 1 : from,
        targetRepsMax: !exercise.isTimed && to > from ? to : null,
        targetSeconds: exercise.isTimed ? from : null,
        targetSecondsMax: exercise.isTimed && to > from ? to : null,
        restSeconds: rest,
        exercise: toExercise(exercise),
      })),
    ),
  };
};
