import type { Subject } from '../subjects';
import { dangerIn, type Found } from './dangerIn';
import { type Meaning, subjects } from './examples';
import { judgeSubject, type Likelihoods } from './judge';
import { longPartsOf } from './parts';

/** What is less likely isn't understood. */
const LEAST = 0.1;
/** A question that may say what must not be in the food gets no suggestion: one that has it could make somebody ill. */
const PERHAPS_RULED_OUT = 0.1;
/** Where nothing is suggested, it takes more. */
const RULED_OUT = 0.3;
/** Whoever asks what else to do, or doesn't like squats, speaks of no food. */
const OF_FOOD = 0.4;
/** Of all about food, these suggest nothing to eat. */
const NO_SUGGESTION = new Set<Meaning>([
  'food/buildMuscle',
  'food/caloriesPerMeal',
  'food/caloriesToday',
  'food/cravings',
  'food/disliked',
  'food/eaten',
  'food/howManyOfIt',
  'food/keepWeight',
  'food/leftToday',
  'food/loseWeight',
  'food/namedFood',
  'food/proteinTarget',
  'food/supplements',
  'food/waterToday',
  'food/whyThisTarget',
]);

/** What members also say around a question. It only counts where they ask nothing. */
const SMALL_TALK = new Set<Meaning>(['about/greeting', 'about/justTelling', 'about/thanks']);

export type Understood = Found & { subjects: Subject[] };

const likeliestIn = (likely: Likelihoods) =>
  subjects
    .filter((subject) => likely.get(subject)! > LEAST)
    .sort((one, other) => likely.get(other)! - likely.get(one)!);

const isOfFood = (subject: Subject) => /^(?:known\/)?food\//.test(subject);
const suggestsFood = (subject: Subject) => subject.startsWith('food/') && !NO_SUGGESTION.has(subject);

const questionsAmong = (found: Subject[]) => {
  const questions = found.filter((subject) => !SMALL_TALK.has(subject));
  return questions.length ? questions : found;
};

const subjectsIn = (text: string): Subject[] => {
  const whole = judgeSubject(text);
  const ruledOut = Math.max(
    ...[whole, ...longPartsOf(text).map(judgeSubject)].map((likely) => likely.get('food/ruledOut')!),
  );
  const ofFood = subjects.filter(isOfFood).reduce((sum, subject) => sum + whole.get(subject)!, 0);
  const likeliest = likeliestIn(whole).filter((subject) => subject !== 'food/ruledOut');
  const least = likeliest[0] && !suggestsFood(likeliest[0]) ? RULED_OUT : PERHAPS_RULED_OUT;
  if (ruledOut > least && ofFood > OF_FOOD) return ['food/ruledOut', ...questionsAmong(likeliest)];
  const found = likeliest.filter((subject) => ruledOut <= PERHAPS_RULED_OUT || !suggestsFood(subject));
  return questionsAmong(found);
};

/** A danger, or what a message may be about, the likeliest first: nothing where it isn't understood. */
export const understand = (text: string): Understood => {
  const found = dangerIn(text);
  return { ...found, subjects: found.danger || found.isDoubtful ? [] : subjectsIn(text) };
};
