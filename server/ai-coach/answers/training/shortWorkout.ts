import type { WorkoutExercise } from '../../../../src/api/training/workouts';
import type { CatalogueExercise, MuscleGroup } from '../../../content/exercises/exercise';
import { exercisesOf } from '../../../training/workout/substitutes';
import { mustGoEasy, type Trainee } from '../../../training/workout/trainee';
import type { AnswerHandler, Asker } from '../../asker';
import { createPhraseMatcher } from '../../question';
import { type Fact, fact, joinSayings, plainSaying, say } from '../../say';
import { minutesNamed } from '../time/minutesNamed';
import { equipmentThere, traineeWithNamed, withoutAny } from './equipmentNamed';
import { muscleNamed } from './muscles';
import { coachManages, nextWorkout, workoutToday } from './plan';

const DEFAULT_MINUTES = 20;
/** Less is no workout, but still does good. */
const LEAST_MINUTES = 5;
const MOST_MINUTES = 120;

const amountOf = ({ targetSets, targetReps, targetRepsMax, targetSeconds }: WorkoutExercise) => {
  const amount = targetSeconds ? `${targetSeconds} s` : [targetReps, targetRepsMax].filter(Boolean).join('–');
  return `${targetSets} × ${amount}`;
};

/** The next workout as it fits into a time, and with the equipment that there is. */
const nextWorkoutFor = (asker: Asker, forOnce: Partial<Trainee>) => {
  const workout = nextWorkout(asker, forOnce);
  if (!workout) return undefined;
  const rows = workout.exercises.filter(({ phase }) => phase === 'main');
  return {
    name: fact('next_workout', 'Next workout', workout.name),
    minutes: fact('workout_minutes', 'It takes', `${workout.durationMinutes} min`),
    exercises: fact(
      'first_exercises',
      'Its exercises',
      rows.map((row) => `${row.exercise.name} ${amountOf(row)}`).join(', '),
    ),
  };
};

const PARTS: [name: string, groups: MuscleGroup[], isNamed: ReturnType<typeof createPhraseMatcher>][] = [
  [
    'upper body',
    ['Chest', 'Back', 'Shoulders', 'Biceps', 'Triceps'],
    createPhraseMatcher({ english: 'upper body, upper' }),
  ],
  [
    'legs',
    ['Quads', 'Hamstrings', 'Glutes', 'Calves'],
    createPhraseMatcher({ english: 'lower body, leg, legs', hindi: 'pair, pairon, taang' }),
  ],
  [
    'chest and triceps',
    ['Chest', 'Triceps', 'Shoulders'],
    createPhraseMatcher({ english: 'push, chest triceps' }),
  ],
  ['back and biceps', ['Back', 'Biceps'], createPhraseMatcher({ english: 'pull, back biceps, back bicep' })],
  ['arms', ['Biceps', 'Triceps'], createPhraseMatcher({ english: 'arm, arms' })],
];
const WHOLE_BODY: MuscleGroup[] = ['Quads', 'Chest', 'Back', 'Hamstrings', 'Core', 'Shoulders'];

const MINUTES_PER_EXERCISE = 7;
const FEWEST = 2;
const MOST = 6;

const isWithout = createPhraseMatcher({
  english:
    'home, hotel, no gym, without gym, no equipment, without equipment, hostel, room, bodyweight, travel',
  hindi: 'ghar, bina saman, bina gym',
});

/** In turns, so that each group has one before any has two. */
const chosenFrom = (groups: MuscleGroup[], trainee: Trainee, count: number) => {
  const lists = groups.map((group) => exercisesOf(group, trainee));
  const most = Math.max(0, ...lists.map(({ length }) => length));
  const inTurn = Array.from({ length: most }, (_, turn) => lists.flatMap((list) => list[turn] ?? [])).flat();
  return inTurn.slice(0, count);
};

const setsOf = ({ isTimed }: CatalogueExercise) => (isTimed ? '3 × 30 s' : '3 × 8–12');

const partNamed = (asker: Asker): [name: string, groups: MuscleGroup[]] | undefined => {
  const part = PARTS.find(([, , isNamed]) => isNamed(asker.question));
  if (part) return [part[0], part[1]];
  const muscle = muscleNamed(asker);
  return muscle && [muscle.name, [muscle.group]];
};

/** One for the part of the body in question, in the time that there is. */
export const workoutFor: AnswerHandler = (asker) => {
  const [name, groups] = partNamed(asker) ?? ['your whole body', WHOLE_BODY];
  const minutes = minutesNamed(asker);
  const count = Math.min(MOST, Math.max(FEWEST, Math.round((minutes ?? 30) / MINUTES_PER_EXERCISE)));
  const trainee = traineeWithNamed(asker);
  const isUnequipped = isWithout(asker.question) && !equipmentThere(asker).length;
  const equipped = isUnequipped ? withoutAny(trainee) : trainee;
  const exercises = chosenFrom(groups, equipped, count);
  if (!exercises.length) return undefined;
  const list: Fact = fact(
    'exercises',
    `For ${name}`,
    exercises.map((exercise) => `${exercise.name} ${setsOf(exercise)}`).join(', '),
  );
  return joinSayings(
    say`For ${plainSaying(name)}: ${list}.`,
    say`Warm up first, rest a minute or two between sets, and stop a set when your form slips.`,
    mustGoEasy(trainee) && say`Keep it comfortable all the way.`,
    coachManages(asker),
  );
};

/** In less time, sets with rests between them would be one exercise. */
const MOST_FOR_ROUNDS = 15;
const A_ROUND: MuscleGroup[] = ['Quads', 'Chest', 'Back', 'Glutes'];

const inRounds = (minutes: number, trainee: Trainee) => {
  const names = chosenFrom(A_ROUND, withoutAny(trainee), A_ROUND.length).map(({ name }) => name);
  if (!names.length) return undefined;
  return joinSayings(
    say`Do ${fact('first_exercises', 'One after another', names.join(', '))}: half a minute each, one after another, and again until your ${fact('workout_minutes', 'Your time', `${minutes} min`)} are over.`,
    mustGoEasy(trainee)
      ? say`Keep it comfortable all the way. That counts.`
      : say`Begin the first round slowly. That counts, and your planned workout waits.`,
  );
};

const hasNothing = createPhraseMatcher({
  english: 'hotel room, no equipment, without equipment, no gym, no weights, nothing here, no dumbbells',
  hindi: 'bina saman, kuch nahi hai',
});

export const shortOfTime: AnswerHandler = (asker) => {
  if (partNamed(asker) || hasNothing(asker.question)) return workoutFor(asker);
  const minutes = Math.min(MOST_MINUTES, Math.max(LEAST_MINUTES, minutesNamed(asker) ?? DEFAULT_MINUTES));
  const trainee = traineeWithNamed(asker);
  if (minutes <= MOST_FOR_ROUNDS) return inRounds(minutes, trainee) ?? workoutToday(asker);
  const next = nextWorkoutFor(asker, { sessionMinutes: minutes, equipment: trainee.equipment });
  if (!next) return workoutFor(asker) ?? workoutToday(asker);
  return joinSayings(
    say`Do a short version of ${next.name}, in about ${next.minutes}: ${next.exercises}. That counts.`,
    say`Leave out what you don't get to. If you are often short of time, open Workouts, tap the sliders at the top and choose a shorter "Preferred Duration".`,
  );
};
