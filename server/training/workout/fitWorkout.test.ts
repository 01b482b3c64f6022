import assert from 'node:assert/strict';
import { test } from 'node:test';
import {
  GOAL_OPTIONS,
  INJURIES,
  SESSION_LENGTHS,
  TRAINING_LEVELS,
} from '../../../src/lib/account/assessmentOptions';
import { EXERCISES, exerciseById } from '../../content/exerciseCatalogue';
import { PROGRAMS } from '../../content/programCatalogue';
import { choosePlan } from '../plan/choosePlan';
import { anybody } from '../testTrainee';
import { EQUIPMENT_AT, hasEquipmentFor } from './equipment';
import { fitWorkout } from './fitWorkout';
import { strainsToAvoid, type Trainee } from './trainee';

const somebody: Trainee = {
  ...anybody,
  goals: ['Build Muscle'],
  level: 'intermediate',
  gender: 'female',
  age: 52,
  daysPerWeek: 4,
};

const WORKOUTS = PROGRAMS.flatMap((program) => program.workouts.map((workout) => ({ program, workout })));

const fitted = (id: string, trainee: Partial<Trainee>, week = 3) => {
  const { program, workout } = WORKOUTS.find((each) => each.workout.id === id)!;
  const { exercises, ...rest } = fitWorkout(workout, program, { ...somebody, ...trainee }, week);
  const main = exercises.filter(({ phase }) => phase === 'main');
  return { ...rest, exercises, main: main.map((row) => row.exercise.id) };
};

test('every strength exercise has its like on every kind of equipment', () => {
  const muscles = new Set(EXERCISES.map(({ muscleGroup }) => muscleGroup));
  for (const muscle of ['Cardio', 'Mobility'] as const) muscles.delete(muscle);
  for (const muscle of muscles) {
    const equipment = EXERCISES.filter((each) => each.muscleGroup === muscle).map((each) => each.equipment);
    for (const each of ['Barbell', 'Dumbbell', 'Machine', 'Cable', 'Band', 'Bodyweight'] as const) {
      assert.ok(equipment.includes(each), `${muscle} has nothing for ${each}`);
    }
  }
});

test('whatever a member has and whatever hurts, their plan uses it and spares them', () => {
  const injuries = [[], ...INJURIES.flatMap((one, index) => INJURIES.slice(index).map((two) => [one, two]))];
  for (const equipment of Object.values(EQUIPMENT_AT)) {
    for (const hurt of injuries) {
      for (const [index, goal] of GOAL_OPTIONS.entries()) {
        const trainee: Trainee = {
          ...somebody,
          goals: [goal],
          level: TRAINING_LEVELS[index % 3]!,
          equipment,
          injuries: [...new Set(hurt)],
          conditions: index % 4 ? [] : ['Hypertension'],
          sessionMinutes: SESSION_LENGTHS[index % 2]!,
        };
        const name = `${goal}, ${trainee.level}, ${equipment.length} things, ${hurt}`;
        const { program } = choosePlan(trainee) ?? assert.fail(`Nothing for ${name}`);
        for (const [week, workout] of program.workouts.entries()) {
          const { exercises, durationMinutes, sections } = fitWorkout(
            workout,
            program,
            trainee,
            week * 3 + 1,
          );
          const where = `${name}: ${workout.name}`;
          assert.deepEqual(
            [...new Set(exercises.map(({ phase }) => phase))],
            ['warmup', 'main', 'cooldown'],
            where,
          );
          assert.equal(new Set(exercises.map((row) => row.exercise.id)).size, exercises.length, where);
          assert.ok(durationMinutes <= trainee.sessionMinutes!, `${where} takes ${durationMinutes} minutes`);
          const inSections = (sections ?? []).flatMap(({ id, format }) => {
            const rows = exercises.filter(({ sectionId }) => sectionId === id);
            assert.ok(rows.length > (format === 'straight' ? 0 : 1), where);
            return rows;
          });
          if (sections?.length) assert.deepEqual(inSections, exercises, `${where} is out of order`);
          for (const row of exercises) {
            const exercise = exerciseById.get(row.exercise.id)!;
            assert.ok(hasEquipmentFor(exercise, equipment), `${where} needs a ${exercise.equipment}`);
            const strains = strainsToAvoid(trainee).filter((each) => exercise.strains.includes(each));
            assert.deepEqual(strains, [], `${where}: ${exercise.name}`);
            const isTooHard =
              TRAINING_LEVELS.indexOf(exercise.difficulty) > TRAINING_LEVELS.indexOf(trainee.level!);
            assert.ok(row.phase !== 'main' || !isTooHard, `${where}: ${exercise.name} is too hard`);
          }
        }
      }
    }
  }
});

test('an exercise gives way to the nearest one that the member can do', () => {
  const main = (trainee: Partial<Trainee>) => fitted('muscle-strength-lower-heavy', trainee).main;
  const planned = ['back-squat', 'romanian-deadlift', 'leg-press', 'calf-raise-machine', 'plank'];
  assert.deepEqual(main({}), planned);
  assert.deepEqual(main({ level: null }), planned);
  assert.deepEqual(main({ level: 'beginner' }), [
    'goblet-squat',
    'dumbbell-romanian-deadlift',
    ...planned.slice(2),
  ]);
  assert.deepEqual(main({ equipment: EQUIPMENT_AT.home_dumbbells_bands }), [
    'goblet-squat',
    'dumbbell-romanian-deadlift',
    'band-squat',
    'dumbbell-calf-raise',
    'plank',
  ]);
  // Nothing trains the calves without the ankles.
  assert.ok(!main({ injuries: ['Ankles'] }).includes('calf-raise-machine'));

  const { exercises } = fitted('muscle-strength-lower-heavy', { injuries: ['Knees'] });
  const row = exercises.find(({ id }) => id === 'muscle-strength-lower-heavy.back-squat')!;
  assert.deepEqual(
    [row.exercise.id, row.targetReps, row.targetRepsMax, row.restSeconds],
    ['straight-leg-raise', 8, 10, 75],
  );
});

test('only members who can take it get harder variants of what is easy', () => {
  const main = (workout: string, trainee: Partial<Trainee> = {}) =>
    fitted(workout, { level: 'advanced', ...trainee }).main;
  const planned = ['reverse-lunge', 'incline-push-up', 'dumbbell-row'];
  const lunges = (trainee?: Partial<Trainee>) => main('strength-basics-lunge-arms', trainee).slice(0, 3);
  assert.deepEqual(lunges(), ['bulgarian-split-squat', 'push-up', 'dumbbell-row']);
  assert.deepEqual(lunges({ conditions: ['Heart Condition'] }), planned);
  assert.deepEqual(lunges({ healthIsUnknown: true }), planned);
  assert.deepEqual(lunges({ age: 68 }), planned);
  assert.deepEqual(lunges({ heightCm: 162, weightKg: 40 }), planned);
  // Nobody gets this programme because they are fit.
  const gentle = ['sit-to-stand', 'shoulder-blade-squeeze', 'heel-dig-bridge', 'clamshell'];
  assert.deepEqual(main('gentle-start-easy-movement'), gentle);
});

test('a short session keeps the exercises that matter most', () => {
  const whole = fitted('muscle-strength-upper-heavy', {});
  const short = fitted('muscle-strength-upper-heavy', { sessionMinutes: 30 });
  assert.ok(whole.durationMinutes > 45 && short.durationMinutes <= 30);
  assert.deepEqual(short.main, whole.main.slice(0, short.main.length));
  assert.ok(short.main.length >= 3);
});

test('the shortest session still has a set of each of its exercises', () => {
  for (const { program, workout } of WORKOUTS) {
    for (const sessionMinutes of [5, 10, 15]) {
      const { exercises } = fitWorkout(workout, program, { ...somebody, sessionMinutes }, 1);
      assert.ok(exercises.some(({ phase }) => phase === 'main'));
      for (const { targetSets, exercise } of exercises) {
        assert.ok(targetSets > 0, `${workout.id} in ${sessionMinutes} minutes: ${exercise.name}`);
      }
    }
  }
});

test('the weeks of a programme get harder, with lighter ones between', () => {
  const bench = (week: number) => {
    const { targetSets, targetReps, targetRir } = fitted(
      'muscle-strength-upper-heavy',
      {},
      week,
    ).exercises.find(({ exercise }) => exercise.id === 'barbell-bench-press')!;
    return [targetSets, targetReps, targetRir];
  };
  assert.deepEqual([1, 4, 7, 11, 12].map(bench), [
    [4, 5, 3],
    [3, 5, 4],
    [5, 4, 1],
    [5, 3, 1],
    [3, 5, 4],
  ]);
});

test('whoever may not strain or still grows lifts what they can lift eight times', () => {
  const press = (trainee: Partial<Trainee>) => {
    const { exercises } = fitted('muscle-strength-upper-heavy', trainee, 7);
    const row = exercises.find(({ id }) => id === 'muscle-strength-upper-heavy.barbell-bench-press')!;
    return [row.exercise.id, row.targetReps, row.targetRepsMax, row.targetRir];
  };
  assert.deepEqual(press({}), ['barbell-bench-press', 4, 6, 1]);
  assert.deepEqual(press({ injuries: ['Head'] }), ['incline-dumbbell-press', 8, 12, 2]);
  assert.deepEqual(press({ age: 17 }), ['barbell-bench-press', 8, 10, 2]);
});

test('without weights, the weeks get harder by repetitions', () => {
  const reps = (workout: string, row: string, trainee: Partial<Trainee>) =>
    [3, 5, 7, 9].map(
      (week) =>
        fitted(workout, trainee, week).exercises.find(({ id }) => id === `${workout}.${row}`)!.targetReps,
    );
  const atHome = { equipment: EQUIPMENT_AT.home_bodyweight_only };
  assert.deepEqual(reps('strength-basics-squat-push', 'goblet-squat', atHome), [8, 8, 10, 10]);
  assert.deepEqual(reps('athletic-performance-upper', 'pull-up', { level: 'advanced' }), [5, 5, 5, 5]);
});

test("what the coach chose stays, unless the member can't do it", () => {
  const { program, workout } = WORKOUTS.find((each) => each.workout.id === 'muscle-strength-upper-heavy')!;
  const rowOf = (planned: string) => `${workout.id}.${planned}`;
  const coachChanges = [
    { workoutExerciseId: rowOf('barbell-row'), exerciseId: 'cable-row', targetWeightKg: 45, note: 'Slowly' },
    { workoutExerciseId: rowOf('dumbbell-curl'), exerciseId: null, targetWeightKg: 12, note: null },
  ].map((change) => ({ memberId: 'somebody', ...change }));
  const marksOf = (planned: string, trainee: Partial<Trainee>) => {
    const { exercises } = fitWorkout(workout, program, { ...somebody, ...trainee }, 3, coachChanges);
    const row = exercises.find(({ id }) => id === rowOf(planned))!;
    return [row.exercise.id, row.source, row.setByCoach, row.targetWeightKg, row.coachNote];
  };
  assert.deepEqual(marksOf('barbell-row', {}), ['cable-row', 'coach', true, 45, 'Slowly']);
  assert.deepEqual(marksOf('dumbbell-curl', {}), ['dumbbell-curl', 'plan', true, 12, null]);
  assert.deepEqual(marksOf('barbell-bench-press', {}), ['barbell-bench-press', 'plan', false, null, null]);
  const atHome = marksOf('barbell-row', { equipment: EQUIPMENT_AT.home_dumbbells_bands });
  assert.deepEqual(atHome.slice(1), ['plan', false, null, null]);
});
