import type { Answer } from '../../asker';
import { whetherItSays } from '../../question';
import { type Saying, say } from '../../say';
import { setsAndReps } from './exercises';

/** What words of the gym mean. */
const TERMS: [english: string, meaning: Saying][] = [
  [
    'deload',
    say`In a deload week you train as usual, but with fewer sets or lighter weights, so that your body catches up. After some hard weeks it makes you stronger, not weaker.`,
  ],
  [
    'rpe, hard enough, how hard, failure, exertion',
    say`A set was hard enough if you could have done two or three more repetitions with good form, and no more than that. The scale for it, RPE, runs up to the hardest set that you can do.`,
  ],
  [
    'superset',
    say`In a superset you do two exercises one after the other, and rest only then. It saves time.`,
  ],
  [
    'drop set, dropset',
    say`In a drop set you take less weight when you can't go on, and do some more repetitions at once. It is very tiring, so keep it for the last set, if at all.`,
  ],
  [
    'rir, reps in reserve, repetitions in reserve',
    say`RIR stands for the repetitions that you could still have done at the end of a set. Two or three are right for most sets.`,
  ],
  ['amrap', say`AMRAP stands for as many repetitions, or rounds, as you can do with good form.`],
  [
    'hiit, interval',
    say`HIIT means short, hard bursts with easy breaks in between. It takes little time and much strength, so once or twice a week is enough.`,
  ],
  [
    'progressive overload',
    say`It means to make training a little harder each time that it has become easy: a repetition more, or the smallest step up in weight.`,
  ],
  [
    'one rep max, 1rm, rep max',
    say`It is the most weight that you can lift once. You needn't try it: your heaviest sets under Workouts tell enough.`,
  ],
  [
    'compound',
    say`Compound exercises move several joints at once, such as squats, presses and rows. They train most in little time, so they stand first in a workout.`,
  ],
  ['hypertrophy', say`It is the word for muscles that grow.`],
  [
    'macro',
    say`Macros are protein, carbs and fat: all that gives you calories. Your targets for them stand under Food.`,
  ],
  [
    'tdee, maintenance, deficit, surplus',
    say`If you eat as much as your body uses in a day, your weight stays. A little less makes you lose, a little more makes you gain. Your target under Food is worked out with that.`,
  ],
  [
    'full body, split, push pull',
    say`With two or three days a week, train your whole body each time. With four or more, you can split it, so that each muscle still has its turn twice a week.`,
  ],
];
const terms = TERMS.map(([english, meaning]) => ({ isNamed: whetherItSays({ english }), meaning }));

export const termExplained: Answer = (asker) =>
  terms.find(({ isNamed }) => isNamed(asker.question))?.meaning ?? setsAndReps(asker);
