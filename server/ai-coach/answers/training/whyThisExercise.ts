import type { MuscleGroup } from '../../../content/exercises/exercise';
import type { AnswerHandler } from '../../asker';
import { createPhraseMatcher } from '../../question';
import { fact, joinSayings, plainSaying, say } from '../../say';
import { exerciseFact, meantExercise } from './meantExercise';
import { muscleNamed, muscleNameOf } from './muscles';

/** What strong muscles are good for, on any day. */
const GOOD_FOR: Record<MuscleGroup, string> = {
  Chest: 'push yourself off the floor, and whatever else is heavy away from you',
  Back: 'stand upright, and make up for all that you do bent forward',
  Shoulders: 'lift things above your head without hurting yourself',
  Biceps: 'carry bags and children',
  Triceps: 'push, and hold yourself up',
  Quads: 'climb stairs and hills, and get up from a chair at any age',
  Hamstrings: 'lift things from the floor, and spare your knees and your back',
  Glutes: 'walk, run and climb with force, and take load off your lower back',
  Calves: 'push off with each step, and stand firmly',
  Core: 'keep your spine steady in every other exercise, on a bike, and whenever you sit or carry',
  Cardio: 'go on for longer, with a strong heart',
  Mobility: 'move freely, without stiff joints',
};

const isTooEasy = createPhraseMatcher({
  english: 'simple, easy, too light, boring, useless',
  hindi: 'aasan, halka',
});
const isDisliked = createPhraseMatcher({
  english: 'hate, enemy, awkward, dont like, torture, revenge, punish, punishment',
  hindi: 'dushmani, pasand nahi, bekar',
});

/** What an exercise or a part of the body is trained for. */
export const whyThisExercise: AnswerHandler = (asker) => {
  const { exercise, isNamed, isListed } = meantExercise(asker);
  const muscle = muscleNamed(asker);
  const group = isNamed && exercise ? exercise.muscleGroup : muscle?.group;
  if (!group) {
    return say`Strong muscles carry your joints and your bones, also in your own sport and at work: you tire later and get hurt less often. Two short strength workouts a week are enough for that.`;
  }
  const trained = fact('muscle_group', 'Muscle group', muscleNameOf(group));
  return joinSayings(
    isNamed && exercise && isListed
      ? say`${exerciseFact(exercise)} ${plainSaying(muscle && muscle.group !== group ? 'mostly trains' : 'trains')} your ${trained}.`
      : say`That trains your ${trained}.`,
    say`It helps you to ${plainSaying(GOOD_FOR[group])}.`,
    isTooEasy(asker.question) &&
      say`If it is too easy, do it more slowly, add repetitions, or hold a weight.`,
    isDisliked(asker.question) &&
      say`If you can't stand it, tap "Pain or equipment busy?" in the workout and take another one.`,
  );
};
