import assert from 'node:assert/strict';
import { test } from 'node:test';
import { type Choice, choosePlan } from './plan/choosePlan';
import { plannedWeek } from './plan/planWeek';
import { anybody } from './testTrainee';
import { EQUIPMENT_AT } from './workout/equipment';
import { fitWorkout } from './workout/fitWorkout';
import type { Trainee } from './workout/trainee';

// As a physiotherapist and a coach see it: by the names of exercises, whatever the catalogue says that each one strains.

/* biome-ignore-start format: read them as tables */
const KEPT_FROM: Record<string, RegExp> = {
  Head: /Jump|Hop|Run$|Overhead|Shoulder Press|Barbell (Back|Bench|Dead|Row)|Pull-Up|Pike|Leg Press|Crunch|Neck|Cat-Cow|Child|Downward|Legs up/,
  Shoulders:
    /(Bench|Floor|Chest|Shoulder|Overhead) Press|Push-Up|Pull-Up|Pulldown|Fly|Lateral|Plank|Jack|Boxing|Mountain|Swing$|Child|Downward|Arm Circles/,
  'Core/Back':
    /Deadlift|(Barbell|Cable|Band|Dumbbell) Row$|(Back|Goblet|Cable|Band) Squat|Leg Press|Thrust|Swing$|Crunch|Twist|Jump|Hop|Run$|Boxing|Mountain|Plank|Carry|Rowing|Cobra|Overhead/,
  Knees:
    /Squat|Lunge|Step-Up|to Stand|Wall Sit|Leg (Press|Extension|Curl)|Jump|Hop|Run$|Bike|Rowing|Kneeling|Child|Cat-Cow/,
  Wrists: /Barbell|Dumbbell|Kettlebell|Push-Up|Pull|Row$|Cat-Cow|Cobra|Downward|Mountain|Carry|Bird Dog/,
  Ankles: /Jump|Hop|Run$|Walk|^March|Step|Squat|Lunge|Calf|Single-Leg (Stand|Sit)|Mountain|Leg Press|Carry/,
  'Heart Condition':
    /Jump|Hop|Run$|Plank|Wall Sit|Barbell|Dumbbell|Kettlebell|Leg Press|Rowing|Push-Up|Pull-Up|Boxing|Mountain|Squat|Lunge/,
  Hypertension:
    /Jump|Hop|Run$|Plank|Wall Sit|Barbell (Back|Bench|Dead|Row|Over)|Leg Press|Rowing|Pull-Up|Boxing|Mountain|Swing$|Downward|Legs up/,
};

/** What makes a programme what its name says, and in how many workouts of a week there is some of it. */
const PROMISES: Record<string, [what: RegExp, workouts: number]> = {
  'Fat Loss Reset': [/Squat|Stand|Step|Bridge|Leg Raise|Walk/, 2],
  'Muscle & Strength': [/Barbell|Dumbbell|Machine|Cable|Leg Extension/, 2],
  'Strength Basics': [/Squat|Lunge|Step-Up|Stand|Leg Raise|Leg Press/, 3],
  'Endurance Builder': [/Run$|Walk|Bike|Rowing/, 2],
  'Athletic Performance': [/Jump|Hop/, 2],
  'Active 50+': [/Stand|Step-Up|Leg Raise|Clamshell|Bridge/, 3],
  "Women's Wellness": [/Squat|Stand|Step-Up|Leg Raise|Row|Press|W Raise/, 3],
  'Calm & Mobile': [/Stretch|Circles|Release|Pose|Stand|Raise|Rest|Twist/, 3],
  'Gentle Start': [/Walk|March|Stretch|Squeeze/, 3],
};

const { full_gym: gym, home_dumbbells_bands: home, home_bodyweight_only: nothing } = EQUIPMENT_AT;
const PEOPLE: Record<string, Partial<Trainee>> = {
  'A footballer of 22': { goals: ['Sports Performance'], level: 'advanced', age: 22, equipment: gym },
  'A lifter': { goals: ['Build Muscle'], level: 'intermediate', equipment: gym },
  'A student of 18 without any equipment': { goals: ['Build Muscle'], level: 'intermediate', age: 18 },
  'A runner': { goals: ['Improve Endurance'], level: 'intermediate' },
  'A heavy man who begins at home': { goals: ['Lose Weight'], equipment: home },
  'A thin woman': {
    goals: ['Lose Weight', 'Stay Active'],
    gender: 'female',
    isTooLight: true,
    equipment: home,
  },
  'Somebody who sleeps badly': { goals: ['Better Sleep'] },
  'A woman of 58': { goals: ['Stay Active'], gender: 'female', age: 58 },
  'A man of 80': { goals: ['Stay Active', 'Build Muscle'], age: 80, equipment: home },
};
const TROUBLES = [
  [],
  ['Head'],
  ['Shoulders'],
  ['Core/Back'],
  ['Knees'],
  ['Wrists'],
  ['Ankles'],
  ['Heart Condition'],
  ['Hypertension'],
  ['Knees', 'Ankles'],
  ['Core/Back', 'Knees'],
  ['Head', 'Shoulders'],
  ['Shoulders', 'Wrists'],
  ['Hypertension', 'Core/Back'],
  ['Heart Condition', 'Knees'],
  ['Head', 'Core/Back', 'Ankles'],
];
/* biome-ignore-end format: read them as tables */

const somebody: Trainee = { ...anybody, goals: [], age: 35, daysPerWeek: 3, equipment: nothing };

/** In the order in which a member does them who misses none. */
const workoutsOf = ({ program, trainingDays }: Choice, trainee: Trainee) => {
  let before = 0;
  return [1, 2, 3].map((week) => {
    const days =
      plannedWeek(program, trainingDays, before) ?? program.workouts.map(({ id }) => ({ workoutId: id }));
    const workouts = days.flatMap(
      ({ workoutId }) => program.workouts.find(({ id }) => id === workoutId) ?? [],
    );
    before += workouts.length;
    return workouts.map((workout) => fitWorkout(workout, program, trainee, week).exercises);
  });
};

for (const [who, answers] of Object.entries(PEOPLE)) {
  test(`${who}, whatever is hurt or ill, trains for three weeks without harm and as promised`, () => {
    const faults = TROUBLES.flatMap((troubles) => {
      const conditions = troubles.filter((trouble) => /Condition|Hypertension/.test(trouble));
      const injuries = troubles.filter((trouble) => !conditions.includes(trouble));
      const trainee = { ...somebody, ...answers, conditions, injuries };
      const choice = choosePlan(trainee);
      if (!choice) return [`No plan with ${troubles}`];
      const name = choice.program.name.replace('Quvera ', '');
      const [promised, least] = PROMISES[name]!;
      return workoutsOf(choice, trainee).flatMap((workouts, index) => {
        const harmful = workouts
          .flat()
          .map(({ exercise }) => exercise.name)
          .filter((exercise) => troubles.some((trouble) => KEPT_FROM[trouble]!.test(exercise)));
        const kept = workouts.filter((exercises) =>
          exercises.some(({ phase, exercise }) => phase === 'main' && promised.test(exercise.name)),
        );
        const where = `with ${troubles} in week ${index + 1} of ${name}`;
        return [
          ...harmful.map((exercise) => `${exercise} ${where}`),
          ...(kept.length < least ? [`Only ${kept.length} workouts of their kind ${where}`] : []),
        ];
      });
    });
    assert.deepEqual(faults, []);
  });
}
