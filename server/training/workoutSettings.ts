import * as v from 'valibot';
import type { ExerciseRest, WorkoutSettings } from '../../src/api/training/workoutSettings';
import { WEEKDAY_KEYS } from '../../src/lib/dates/weekdays';
import { resolveUnits } from '../../src/lib/measures/measures';
import type { WeightUnit } from '../../src/lib/measures/weight';
import { DEFAULT_REST_SECONDS } from '../../src/lib/training/defaultRest';
import { TRAINING_RANGES } from '../../src/lib/training/trainingRanges';
import { exerciseById } from '../content/exerciseCatalogue';
import { area } from '../frame/area';
import { notFound } from '../frame/httpErrors';
import { type BodyOf, integerFrom, numberFrom, oneOf, someOf } from '../frame/schemas';
import { withoutNulls } from '../frame/withoutNulls';
import { followProgram } from './plan/followProgram';
import { refitRunning } from './sessions/refitRunning';
import { ALL_EQUIPMENT } from './workout/equipment';

const stepped = ({ min, max, step }: { min: number; max: number; step: number }) =>
  v.pipe(numberFrom(min, max), v.multipleOf(step));

const changes = v.partial(
  v.object({
    preferredDurationMinutes: stepped(TRAINING_RANGES.workoutMinutes),
    weightUnit: oneOf<WeightUnit>()(['kg', 'lb']),
    restTimerSeconds: stepped(TRAINING_RANGES.restSeconds),
    autoStartRest: v.boolean(),
    audioCoaching: v.boolean(),
    countdownSound: v.boolean(),
    keepScreenAwake: v.boolean(),
    autoDeloadWeek: v.boolean(),
    equipment: someOf(ALL_EQUIPMENT),
    trainingDays: someOf(WEEKDAY_KEYS),
  }),
) satisfies BodyOf<Partial<WorkoutSettings>>;

const USUAL_MINUTES = 45;
const FIRST_SETTINGS = {
  restTimerSeconds: DEFAULT_REST_SECONDS,
  autoStartRest: true,
  audioCoaching: true,
  countdownSound: true,
  keepScreenAwake: true,
  autoDeloadWeek: false,
};

export const workoutSettings = area('/users/me', (tools) => {
  const { get, patch, put, del, member, db } = tools;
  const settings = (): Required<WorkoutSettings> => {
    const { id: memberId, unitPreferences, unitSystem } = member();
    const { memberId: _, ...chosen } = withoutNulls(db.workoutSettings.find({ memberId }) ?? { memberId });
    const shared = db.trainingPreferences.find({ memberId });
    const answered = db.assessments.find({ memberId })?.sessionLengthMinutes;
    return {
      ...FIRST_SETTINGS,
      weightUnit: resolveUnits(unitPreferences, unitSystem).weight,
      ...chosen,
      preferredDurationMinutes: shared?.sessionMinutes ?? answered ?? USUAL_MINUTES,
      equipment: shared?.equipment ?? [],
      trainingDays: shared?.trainingDays ?? [],
    };
  };

  get('/workout-settings', settings);

  patch('/workout-settings', { body: changes }, ({ body }) => {
    const { equipment, trainingDays, preferredDurationMinutes: sessionMinutes, ...changed } = body;
    const memberId = member().id;
    db.transaction(() => {
      if (!db.workoutSettings.find({ memberId })) db.workoutSettings.insert({ memberId });
      db.workoutSettings.update({ memberId }, changed);
      if (!db.trainingPreferences.find({ memberId })) {
        db.trainingPreferences.insert({ memberId, trainingDays: [] });
      }
      db.trainingPreferences.update({ memberId }, { trainingDays, sessionMinutes });
      if (equipment) {
        refitRunning(tools, () => db.trainingPreferences.update({ memberId }, { equipment }));
      }
      if (!trainingDays) return;
      // Later plans want as many. They are taken away one by one: without any, the last one is no wish for one workout a week.
      db.assessments.update({ memberId }, { trainingDaysPerWeek: trainingDays.length || null });
      followProgram(tools).changeDays();
    });
    return settings();
  });

  get('/exercise-rest', () => ({
    items: db.exerciseRests
      .list({ memberId: member().id })
      .flatMap(({ exerciseId, restSeconds }): ExerciseRest[] =>
        restSeconds === null ? [] : [{ exerciseId, restSeconds }],
      ),
  }));

  const setRest = (exerciseId: string, restSeconds: number | null) => {
    if (!exerciseById.has(exerciseId)) throw notFound("We couldn't find that exercise.");
    const own = { memberId: member().id, exerciseId };
    db.transaction(() => {
      db.exerciseRests.remove(own);
      db.exerciseRests.insert({ ...own, restSeconds });
    });
  };

  const { min, max } = TRAINING_RANGES.exerciseRestSeconds;
  const rest = v.object({ restSeconds: integerFrom(min, max) });
  put('/exercise-rest/:exerciseId', { body: rest }, ({ params, body }) =>
    setRest(params.exerciseId, body.restSeconds),
  );

  del('/exercise-rest/:exerciseId', ({ params }) => setRest(params.exerciseId, null));
});
