import { formatCount } from '../../../progress/insights/insight';
import { exercisesOf } from '../../../training/workout/substitutes';
import type { AnswerHandler } from '../../asker';
import { fact, joinSayings, plainSaying, say } from '../../say';
import { trainingOfAsker } from '../../traineeOfAsker';
import { equipmentThere, traineeWithNamed, withoutAny } from './equipmentNamed';
import { workoutToday } from './plan';

/** What holds for everybody, with the member's next workout where it helps. */

export const motivation: AnswerHandler = (asker) =>
  joinSayings(
    say`That happens to everybody, and you don't have to feel like it to begin. Put on your shoes and do the warm-up only: then you may stop, or go on. A short workout counts, and so does beginning again.`,
    workoutToday(asker),
  );

export const workoutLength: AnswerHandler = (asker) =>
  joinSayings(
    say`As long as your plan takes is enough. A short workout that you do beats a long one that you leave out, and more isn't better once your form slips.`,
    workoutToday(asker),
  );

export const howOften: AnswerHandler = (asker) => {
  const { daysPerWeek } = trainingOfAsker(asker).trainee;
  return joinSayings(
    say`Two or three days of strength training in a week are enough to get stronger, with a day of rest between hard ones. On the others, walk or move gently.`,
    !!daysPerWeek &&
      say`You have chosen ${fact('days_per_week', 'Training days in a week', formatCount(daysPerWeek, 'day'))}: to change that, open Workouts and tap the sliders at the top.`,
  );
};

export const beginner: AnswerHandler = (asker) =>
  joinSayings(
    say`Everybody begins somewhere, at any age and with any body. Strength training doesn't make you bulky by surprise: muscles grow slowly. Start lighter than you could, learn the movements, and add a little each week. With an illness, or after many years without sport, ask your doctor first.`,
    workoutToday(asker),
  );

const AT_HOME = ['Quads', 'Chest', 'Back', 'Glutes', 'Core'] as const;

/** One for each large muscle, with nothing but the floor, or with the little that there is. */
export const withoutEquipment: AnswerHandler = (asker) => {
  const hasSome = equipmentThere(asker).length > 0;
  const trainee = hasSome ? traineeWithNamed(asker) : withoutAny(trainingOfAsker(asker).trainee);
  const names = AT_HOME.flatMap((muscle) => exercisesOf(muscle, trainee)[0]?.name ?? []);
  return joinSayings(
    names.length > 0 &&
      say`${plainSaying(hasSome ? 'With that' : 'Without any equipment')} you can do ${fact('home_exercises', hasSome ? 'With what you have' : 'Without equipment', names.join(', '))}. Do two or three rounds.`,
    say`If you often train like that, open Workouts, tap the sliders at the top and choose the equipment that you have: your plan then goes by it.`,
  );
};
