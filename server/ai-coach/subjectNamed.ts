import { foodsIn } from './answers/food/namedFood';
import { timeRangeNamed } from './answers/time/timeRangeNamed';
import { equipmentThere } from './answers/training/equipmentNamed';
import { muscleNamed } from './answers/training/muscles';
import { exerciseNamed } from './answers/training/namedExercise';
import type { Asker } from './asker';
import { createPhraseMatcher, stemsOf } from './question';
import type { Subject } from './subjects';
import { traineeOfAsker } from './traineeOfAsker';
import type { Understood } from './understanding/understand';

/** With the words of what is named. */
type Asks = (asker: Asker, name: readonly string[]) => boolean;
type Asked = [Subject, asks: Asks];

const says = (english: string, hindi?: string) => {
  const isSaid = createPhraseMatcher({ english, hindi });
  return ({ question }: Asker) => isSaid(question);
};

/** Whoever adds "and my knee hurt" or "too much" asks for something else. */
const nothingBut = (words: string): Asks => {
  const around = new Set(stemsOf(words));
  return ({ question: { stems } }, name) => stems.every((stem) => around.has(stem) || name.includes(stem));
};
const both =
  (one: Asks, other: Asks): Asks =>
  (asker, name) =>
    one(asker, name) && other(asker, name);

const A_TIME =
  'when was last this is time times day week month today yesterday in on the how often many much kab kitni kitna kitne baar aaj kal hafte mahine ';

/** "Does the bench press work my triceps?" */
const WORKS_A_MUSCLE =
  /^(?:is|are|does|kya) (?!.*\b(?:or|ya|vs|than|difference|enough|pain|safe|better)\b).*\b(?:for|works?|builds?|trains?|targets?|hits?) (?:\w+ )?(?:chest|triceps?|biceps?|arms?|shoulders?|back|hamstrings?|glutes?|cal(?:f|ves)|quads?|thighs?|legs?|core|abs)\b(?! (?:press|curl|raise))/i;

const OF_AN_EXERCISE: Asked[] = [
  [
    'training/lastWorkout',
    both(
      says('did i do, have i done, i last, last weight, last time', 'kab kiya, kitna kiya'),
      nothingBut(`${A_TIME} did do done have i my what weight kg reps sets of for kiya kiye tha thi ka ki`),
    ),
  ],
  [
    'training/whyThisExercise',
    says(
      'which muscle, what muscle does, muscle work, muscle used, muscle target, work which part',
      'kaunsa muscle, konsa muscle, kaunse muscle, kis muscle ke',
    ),
  ],
  ['training/whyThisExercise', ({ question }) => WORKS_A_MUSCLE.test(question.spelt)],
  ['training/goodForm', says('correct way of, right way of, equipment for, what i need for')],
  ['training/goodForm', nothingBut('what is are a an the kya hai hota')],
];

const asksHowMuch = says('how much, how many, weight, kg, reps, sets', 'kitna, kitni, kitne');
/** "Deadlift or squat", and what came after one: dark urine after deadlifts asks for no good form. */
const IS_OF_MORE = /\b(?:or|ya|vs|versus|after|since|baad)\b/i;
/** Many general questions have such words as well. Else what it trains and how it is done helps most. */
const OF_AN_EXERCISE_IF_UNCLEAR: Asked[] = [
  ['training/lastWorkout', (asker) => asksHowMuch(asker) && !!timeRangeNamed(asker)],
  ['training/goodForm', ({ question }) => !IS_OF_MORE.test(question.spelt)],
];

const IN_A_FOOD = 'protein calorie calories cal kcal carb fat fibre fiber iron calcium vitamin zinc sugar ';
/** "Whey protein" is only a name. */
const ASKS_HOW_MUCH = /\b(?:how much|kitn[aei]|in|ha(?:s|ve)|me|mein|k[ai]|k?cals?|calories?)\b/i;

const OF_A_FOOD: Asked[] = [
  [
    'food/namedFood',
    both(
      ({ question }, name) =>
        ASKS_HOW_MUCH.test(question.spelt) &&
        stemsOf(IN_A_FOOD).some((stem) => question.stems.includes(stem) && !name.includes(stem)),
      nothingBut(
        `${IN_A_FOOD} how much many kitna kitni kitne is are there do does has have in of per a an one me mein ka ki ke hai hota hoti kya g gm gram ml b c d katori bowl cup glass scoop plate piece slice`,
      ),
    ),
  ],
  [
    'food/eaten',
    both(
      says('did i eat, did i have, i last, last i, last time, how often i eat', 'kab khaya, kitni baar'),
      nothingBut(`${A_TIME} did do i my eat ate have had log khaya khayi khaye tha thi`),
    ),
  ],
  ['food/mealIdea', says('recipe with, recipe using')],
];

const asksForExercises = says('exercise', 'kasrat');

const asksWhereToEnter = says(
  'how add, how enter, how log, how edit, how delete, where add, where enter, where log',
  'kaise add, add kaise, kaise dale, kaha dale',
);
/** Whoever asks that wants no figure, and no advice on it. */
const TO_ENTER: Asked[] = [
  ['known/app/logWeight', says('waist, hip size, body fat, measurement')],
  ['known/app/logSleep', says('sleep', 'neend')],
  ['known/app/bloodPressure', says('blood pressure, bp')],
  ['known/app/changeReminder', says('medicine, tablet', 'dawai')],
];

/** By its stem, it is the same as a row. */
const IS_SPORT = /\browing\b/i;
/** In a story they stand for something else. */
const MOST_WORDS = 9;
/** They speak of something more exact than what is named, such as what hurts in it. */
const IS_MORE_EXACT =
  /^(?:about|body\/soreMuscles|known\/(?:about\/(?!clearChat)|aches|app\/(?!recipes)|complaints|cycle|health|talk))\b/;
/** They go by the exercise or the food that is named. */
const BY_EXERCISE = /^training\/(?!howItGoes|muscleExercise|runsAndRides|timeTrained)/;
const BY_FOOD = /^food\//;

/**
 * What is asked of an exercise or a food that a question names, where that sounded like something more general: "which muscle does
 * the lat pulldown work" like a question about sports.
 */
export const subjectNamed = (asker: Asker, { subjects, perhaps }: Understood): Subject[] => {
  const { stems, spelt } = asker.question;
  const likeliest: string = subjects[0] ?? '';
  const isClearly = (kind: RegExp) => !perhaps.length && kind.test(likeliest);
  if (stems.length > MOST_WORDS || isClearly(IS_MORE_EXACT)) return [];
  const named = isClearly(BY_EXERCISE) ? undefined : exerciseNamed(stems, traineeOfAsker(asker));
  const isExercise =
    named && !['Cardio', 'Mobility'].includes(named.exercise.muscleGroup) && !IS_SPORT.test(spelt);
  const foods = isClearly(BY_FOOD) ? [] : foodsIn(asker);
  const name = foods.flatMap(({ named: { as, food } }) => stemsOf(as ?? food.name));
  const firstOf = (asked: Asked[], words: readonly string[] = []) =>
    asked.find(([, asks]) => asks(asker, words))?.[0];
  const found =
    (isExercise && firstOf(OF_AN_EXERCISE, named.words)) ||
    (foods.length > 0 && firstOf(OF_A_FOOD, name)) ||
    (isExercise && perhaps.length > 0 && firstOf(OF_AN_EXERCISE_IF_UNCLEAR, named.words)) ||
    (asksWhereToEnter(asker) && firstOf(TO_ENTER));
  if (found) return [found];
  const isWithEquipment = likeliest.startsWith('known/gear/') && equipmentThere(asker).length > 0;
  return isWithEquipment && muscleNamed(asker) && asksForExercises(asker) ? ['training/muscleExercise'] : [];
};
