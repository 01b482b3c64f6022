import type { Subject } from '../subjects';
import { dangerIn, type Found } from './dangerIn';
import { type Meaning, subjects } from './examples';
import { judge, judgeSubject } from './judge';
import type { Likelihoods } from './learn';
import { longPartsOf, partsOf } from './parts';

/** What is less likely isn't understood. */
const LEAST = 0.1;
const SURE = 0.5;
/** A question that may say what must not be in the food gets no suggestion: one that has it could make somebody ill. */
const PERHAPS_RULED_OUT = 0.1;

/** What members also say around a question. It only counts where they ask nothing. */
const SMALL_TALK = new Set<Meaning>(['about/greeting', 'about/justTelling', 'about/thanks']);

/** Of several things that are asked at once, these have an answer each. */
const OWN_FIGURES = new Set<Meaning>([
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

export type Understood = Found & { subjects: Subject[]; several: Subject[] };

const likeliestIn = (judged: Likelihoods<Meaning>[], least: number) =>
  subjects
    .map((subject) => ({ subject, likely: Math.max(...judged.map((each) => each.get(subject) ?? 0)) }))
    .filter(({ likely }) => likely > least)
    .sort((one, other) => other.likely - one.likely)
    .map(({ subject }) => subject);

const subjectsIn = (text: string): Subject[] => {
  const judged = [text, ...longPartsOf(text)].map(judgeSubject);
  const isRuledOut = judged.some((likely) => (likely.get('food/ruledOut') ?? 0) > PERHAPS_RULED_OUT);
  if (isRuledOut) return ['food/ruledOut'];
  const found = likeliestIn(judged, LEAST);
  const questions = found.filter((subject) => !SMALL_TALK.has(subject));
  return questions.length ? questions : found;
};

/** Of several things that are asked in one line, those that a figure answers. */
const severalIn = (text: string) => {
  const found = partsOf(text).flatMap((part) => likeliestIn([judgeSubject(part)], SURE).slice(0, 1));
  return [...new Set(found)].filter((subject) => OWN_FIGURES.has(subject));
};

/** A danger, or what a message may be about, the likeliest first: nothing where it isn't understood. */
export const understand = (text: string): Understood => {
  const found = dangerIn(text, judge);
  const isHarmless = !found.danger && !found.isDoubtful;
  return {
    ...found,
    subjects: isHarmless ? subjectsIn(text) : [],
    several: isHarmless ? severalIn(text) : [],
  };
};
