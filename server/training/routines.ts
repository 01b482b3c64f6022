import { randomUUID } from 'node:crypto';
import * as v from 'valibot';
import type {
  Routine,
  RoutineChange,
  RoutineExerciseInput,
  RoutineInput,
} from '../../src/api/training/routines';
import { MAX_TEXT_LENGTH } from '../../src/lib/maxTextLength';
import { TRAINING_RANGES } from '../../src/lib/training/trainingRanges';
import { exerciseById } from '../content/exerciseCatalogue';
import { area } from '../frame/area';
import { HttpError, notFound } from '../frame/httpErrors';
import { type BodyOf, integerFrom, listOf, text } from '../frame/schemas';
import type { StoredRoutine } from '../store/workouts';
import { startSession } from './sessions/startSession';
import { knownExercise } from './workout/knownExercise';
import { routineWorkout } from './workout/routineWorkout';

/** The list shows them all, with every exercise. */
const MOST_ROUTINES = 100;
const MOST_EXERCISES = 100;

const name = v.pipe(text(MAX_TEXT_LENGTH.routineName), v.trim(), v.nonEmpty('Give your routine a name.'));
const notes = v.nullish(
  v.pipe(
    text(MAX_TEXT_LENGTH.routineNotes),
    v.transform((written) => written || null),
  ),
);
const { routineSets, routineReps, exerciseRestSeconds } = TRAINING_RANGES;
const exercises = listOf(
  v.object({
    exerciseId: knownExercise,
    targetSets: integerFrom(routineSets.min, routineSets.max),
    targetReps: integerFrom(routineReps.min, routineReps.max),
    restSeconds: v.nullish(integerFrom(exerciseRestSeconds.min, exerciseRestSeconds.max), null),
  }) satisfies BodyOf<RoutineExerciseInput>,
  MOST_EXERCISES,
);

const toRoutine = ({ id, name, notes, exercises }: StoredRoutine): Routine => ({
  id,
  name,
  notes,
  exercises: exercises.map((row, index) => {
    const { name: exerciseName, muscleGroup } = exerciseById.get(row.exerciseId)!;
    return { ...row, exerciseName, muscleGroup, order: index + 1 };
  }),
});

export const routines = area('/routines', (tools) => {
  const { get, post, patch, del, member, db, clock } = tools;

  const find = (id: string) => {
    const routine = db.routines.find({ memberId: member().id, id, isDeleted: false });
    if (!routine) throw notFound("We couldn't find that routine.");
    return routine;
  };
  const withIds = (rows: v.InferOutput<typeof exercises>) =>
    rows.map((row) => ({ id: randomUUID(), ...row }));

  get('/', () => ({ items: db.routines.list({ memberId: member().id, isDeleted: false }).map(toRoutine) }));

  get('/:routineId', ({ params }) => toRoutine(find(params.routineId)));

  post('/', { body: v.object({ name, notes, exercises }) satisfies BodyOf<RoutineInput> }, ({ body }) => {
    if (db.routines.list({ memberId: member().id, isDeleted: false }).length >= MOST_ROUTINES) {
      const message = `You can keep ${MOST_ROUTINES} routines. Delete one that you no longer need.`;
      throw new HttpError(409, 'too_many_routines', message);
    }
    const routine: StoredRoutine = {
      id: randomUUID(),
      memberId: member().id,
      name: body.name,
      notes: body.notes ?? null,
      exercises: withIds(body.exercises),
      changedAt: clock.now().toISOString(),
      isDeleted: false,
    };
    db.routines.insert(routine);
    return toRoutine(routine);
  });

  const change = v.object({
    name: v.optional(name),
    notes,
    exercises: v.optional(exercises),
  }) satisfies BodyOf<RoutineChange>;
  patch('/:routineId', { body: change }, ({ params, body }) => {
    const { id } = find(params.routineId);
    db.routines.update(
      { memberId: member().id, id },
      {
        ...body,
        exercises: body.exercises && withIds(body.exercises),
        changedAt: clock.now().toISOString(),
      },
    );
    return toRoutine(find(id));
  });

  del('/:routineId', ({ params }) => {
    const { id } = find(params.routineId);
    const own = { memberId: member().id, id };
    const isTrained = db.workoutSessions.find({ memberId: own.memberId, workoutId: id });
    if (isTrained) db.routines.update(own, { isDeleted: true });
    else db.routines.remove(own);
  });

  post('/:routineId/start', ({ params }) => {
    const routine = find(params.routineId);
    return {
      workoutId: routine.id,
      sessionId: startSession(tools, routineWorkout(routine), routine.changedAt),
    };
  });
});
