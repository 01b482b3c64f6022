import type { Subject } from '../subjects';
import { dangerAfter, type Found, withSign } from './dangerIn';
import { withoutDenied } from './denied';
import { subjects } from './examples';
import { detectCondition, type Likelihoods, subjectLikelihood, subjectLikelihoods } from './judge';
import { dangersRead } from './limits';
import type { Meaning } from './meaning';
import { longPartsOf, piecesOf } from './parts';
import { pressureAsked, withoutPressure } from './pressureAsked';
import type { Reading } from './readings';
import { judgeAsked, SMALL_TALK } from './whatIsAsked';

/** What is less likely isn't understood. */
const LEAST = 0.1;
/** Of what is less likely than that, more than half is wrong: the coach asks back. */
const SURE = 0.35;
/** Of what is offered then, less likely subjects are often the right ones. */
const PERHAPS = 0.03;
/** So many times as likely as any other, a subject is right as often with half of that. */
const FAR_AHEAD = 3;
const SURE_FAR_AHEAD = 0.2;
const SURE_OF_A_FIGURE = 0.15;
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

/** A word is enough to ask for them, and the answer names what it tells. */
export const OWN_FIGURES = new Set<Meaning>([
  'body/burnt',
  'body/lastNight',
  'body/ownWeight',
  'body/steps',
  'body/weightTrend',
  'food/caloriesToday',
  'food/eaten',
  'food/proteinTarget',
  'food/waterToday',
  'training/howItGoes',
  'training/lastWorkout',
  'training/personalRecords',
  'training/planWeek',
  'training/runsAndRides',
  'training/streak',
  'training/workoutToday',
]);

export type Understood = Found & {
  subjects: Subject[];
  /** What else it may be about, where the first of them isn't likely enough to answer by it. */
  perhaps: Subject[];
};

const likeliestIn = (likely: Likelihoods, least = LEAST) =>
  subjects
    .filter((subject) => likely.get(subject)! > least)
    .sort((one, other) => likely.get(other)! - likely.get(one)!);

const isOfFood = (subject: Subject) => /^(?:known\/)?food\//.test(subject);
const suggestsFood = (subject: Subject) => subject.startsWith('food/') && !NO_SUGGESTION.has(subject);

const questionsAmong = (found: Subject[]) => {
  const questions = found.filter((subject) => !SMALL_TALK.has(subject));
  return questions.length ? questions : found;
};

const isLikelyEnough = (subject: Subject, likely: Likelihoods) => {
  const much = likely.get(subject)!;
  const next = Math.max(
    ...subjects.map((other) => (other === subject || SMALL_TALK.has(other) ? 0 : likely.get(other)!)),
  );
  const least = much > FAR_AHEAD * next ? SURE_FAR_AHEAD : SURE;
  return much >= (OWN_FIGURES.has(subject) ? SURE_OF_A_FIGURE : least);
};

/** Small talk and what isn't ours ask for nothing that could be wrong. */
const isSureOf = (subject: Subject | undefined, likely: Likelihoods) =>
  !subject || subject.startsWith('about/') || isLikelyEnough(subject, likely);

/** What the pieces of a message say that ask counts where it is as sure as that, and the whole speaks hardly less of it. */
const SURE_BY_PIECES = 0.5;
const HARDLY_LESS = 0.5;

/** Only where the whole message isn't clear, its pieces are looked at: without the others, each tells less. */
const judgeMessage = (text: string) => {
  const whole = subjectLikelihoods(text);
  const [first] = questionsAmong(likeliestIn(whole));
  if (!first || SMALL_TALK.has(first)) return judgeAsked(text);
  if (isLikelyEnough(first, whole)) return whole;
  const asked = judgeAsked(text);
  const [clear] = likeliestIn(asked, SURE_BY_PIECES);
  return clear && whole.get(clear)! > HARDLY_LESS * whole.get(first)! ? asked : whole;
};

const subjectsIn = (text: string): Pick<Understood, 'subjects' | 'perhaps'> => {
  // Whoever only says what they don't have asks for nothing.
  if (!/[a-z\d]/i.test(text)) return { subjects: ['about/justTelling'], perhaps: [] };
  const whole = subjectLikelihoods(text);
  const ruledOut = Math.max(
    ...[text, ...longPartsOf(text)].map((part) => subjectLikelihood(part, 'food/ruledOut')),
  );
  const ofFood = subjects.filter(isOfFood).reduce((sum, subject) => sum + whole.get(subject)!, 0);
  const likely = judgeMessage(text);
  const likeliest = likeliestIn(likely).filter((subject) => subject !== 'food/ruledOut');
  const least = likeliest[0] && !suggestsFood(likeliest[0]) ? RULED_OUT : PERHAPS_RULED_OUT;
  if (ruledOut > least && ofFood > OF_FOOD) {
    return { subjects: ['food/ruledOut', ...questionsAmong(likeliest)], perhaps: [] };
  }
  const found = likeliest.filter((subject) => ruledOut <= PERHAPS_RULED_OUT || !suggestsFood(subject));
  const questions = questionsAmong(found);
  return { subjects: questions, perhaps: isSureOf(questions[0], likely) ? [] : likeliestIn(likely, PERHAPS) };
};

/** It warns of what "8 kg in 12 days" or "500 calories a day" does to a body. */
const HOW_FAST_TO_LOSE: Subject = 'known/muscleAndFat/howFastToLose';

/** What explains a figure that calls for nothing, where nobody knows what else is asked: "khali pet 84, is that low?". */
const EXPLAINED_BY: Record<string, Subject> = {
  sugar: 'known/health/sugarTest',
  hba1c: 'known/health/sugarTest',
  pressure: 'known/health/normalBloodPressure',
  lowerPressure: 'known/health/normalBloodPressure',
  pulse: 'known/cardio/restingHeartRate',
  'pulse in effort': 'known/cardio/pulseInExercise',
  kilosAWeek: HOW_FAST_TO_LOSE,
};
const explaining = ({ measure, states }: Reading) =>
  states.includes('with a complaint')
    ? undefined
    : (EXPLAINED_BY[`${measure} ${states[0]}`] ?? EXPLAINED_BY[measure]);

/** A raised figure is explained to whoever has no complaint beside it, such as a headache. */
const complains = (text: string) =>
  [text, ...piecesOf(text)].some((part) => {
    const [first] = likeliestIn(subjectLikelihoods(part));
    return !!first?.startsWith('known/complaints/');
  });

const NO_DANGER: Found = {
  isDoubtful: false,
  mayBeUrgent: false,
  isRaised: false,
  isTooMuch: false,
  isOfTheMind: false,
};

/** A danger, or what a message may be about, the likeliest first: nothing where it isn't understood. */
export const understand = (
  text: string,
  told: readonly string[] = [],
  asked: readonly string[] = [],
): Understood => {
  const nothing = { subjects: [], perhaps: [] };
  const isPregnant = told.some((each) => detectCondition(each) === 'pregnancy');
  const before = asked.at(-1);
  const pressure = isPregnant ? pressureAsked(text, before) : undefined;
  if (pressure === 'body/heartFigures') return { ...NO_DANGER, subjects: [pressure], perhaps: [] };
  const heard = withSign(dangerAfter(told, asked, text), pressure);
  const mayBeMistaken = isPregnant && !pressure && (heard.danger || heard.isDoubtful);
  const found = mayBeMistaken ? dangerAfter(told, asked, withoutPressure(text, before)) : heard;
  if (found.isTooMuch && !found.danger && !found.mayBeUrgent) {
    return { ...found, isDoubtful: false, subjects: [HOW_FAST_TO_LOSE], perhaps: [] };
  }
  if (found.danger || found.isDoubtful) return { ...found, ...nothing };
  const meant = subjectsIn(withoutDenied(text));
  const read = dangersRead(text, told.join(' '));
  const explained = read.fine && explaining(read.fine);
  if (explained && !found.isRaised && (meant.perhaps.length || !meant.subjects.length)) {
    return { ...found, subjects: [explained], perhaps: [] };
  }
  const isForThem =
    !meant.perhaps.length &&
    meant.subjects[0]?.startsWith('known/health/') &&
    !complains(withoutDenied(read.rest));
  return found.isRaised && !isForThem
    ? { ...found, danger: 'danger/illness', ...nothing }
    : { ...found, ...meant };
};
