import type { Subject } from '../subjects';
import { dangerIn, type Found } from './dangerIn';
import { type Meaning, subjects } from './examples';
import { judge, judgeSubject } from './judge';
import type { Likelihoods } from './learn';
import { longPartsOf } from './parts';

/** What is less likely isn't understood. */
const LEAST = 0.1;
/** A question that may say what must not be in the food gets no suggestion: one that has it could make somebody ill. */
const PERHAPS_RULED_OUT = 0.1;
/** Whoever asks what else to do, or doesn't like squats, speaks of no food. */
const OF_FOOD = 0.4;

/** What members also say around a question. It only counts where they ask nothing. */
const SMALL_TALK = new Set<Meaning>(['about/greeting', 'about/justTelling', 'about/thanks']);

export type Understood = Found & { subjects: Subject[] };

const likeliestIn = (judged: Likelihoods<Meaning>[], least: number) =>
  subjects
    .map((subject) => ({ subject, likely: Math.max(...judged.map((each) => each.get(subject) ?? 0)) }))
    .filter(({ likely }) => likely > least)
    .sort((one, other) => other.likely - one.likely)
    .map(({ subject }) => subject);

const isOfFood = (subject: Subject) => /^(?:known\/)?food\//.test(subject);

const subjectsIn = (text: string): Subject[] => {
  const judged = [text, ...longPartsOf(text)].map(judgeSubject);
  const isRuledOut = judged.some((likely) => (likely.get('food/ruledOut') ?? 0) > PERHAPS_RULED_OUT);
  const ofFood = subjects.filter(isOfFood).reduce((sum, subject) => sum + (judged[0]!.get(subject) ?? 0), 0);
  if (isRuledOut && ofFood > OF_FOOD) return ['food/ruledOut'];
  const found = likeliestIn(judged, LEAST).filter((subject) => !isRuledOut || !isOfFood(subject));
  const questions = found.filter((subject) => !SMALL_TALK.has(subject));
  return questions.length ? questions : found;
};

/** A danger, or what a message may be about, the likeliest first: nothing where it isn't understood. */
export const understand = (text: string): Understood => {
  const found = dangerIn(text, judge);
  return { ...found, subjects: found.danger || found.isDoubtful ? [] : subjectsIn(text) };
};
