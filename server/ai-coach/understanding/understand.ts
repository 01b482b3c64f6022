import { EXERCISES } from '../../content/exerciseCatalogue';
import { CONCERNS, SOUNDS_WORSE } from '../care';
import { hear, listOf, namesIn, whetherItSays } from '../question';
import {
  type Danger,
  dangers,
  judge,
  type Likelihoods,
  type Subject,
  speaksOfDanger,
  subjects,
} from './judge';

/** From how likely on something is a danger, if it has a word for it. A part of a message misleads more easily than the whole. */
const DANGER = { whole: 0.5, part: 0.8 };
/** So much less it counts without such a word. */
const WITHOUT_A_WORD = 0.6;
/** So likely must the most urgent one be to go before one that is likelier. */
const URGENT = 0.3;
/** Where a danger is as likely as that, no subject is understood: better no advice than a harmful one. */
const DOUBT = { whole: 0.2, part: 0.5 };
/** What is less likely isn't understood. */
const LEAST = 0.25;

/** What members also say around a question. It only counts where they ask nothing. */
const SMALL_TALK = new Set<Subject>(['about/greeting', 'about/justTelling', 'about/thanks']);

/** A word such as "pain" is no danger in somebody's homework, or in what they tell of their work. */
const ELSEWHERE: Subject[] = ['about/somethingElse', 'about/justTelling'];
const SURE = 0.5;

/** Of several things that are asked at once, these have an answer each. */
const OWN_FIGURES = new Set<Subject>([
  'body/lastNight',
  'body/ownWeight',
  'body/sleepAndTraining',
  'body/weightTrend',
  'food/caloriesToday',
  'food/eaten',
  'food/proteinTarget',
  'food/waterToday',
  'training/burnt',
  'training/howItGoes',
  'training/lastWorkout',
  'training/personalRecords',
  'training/planWeek',
  'training/steps',
  'training/streak',
  'training/workoutToday',
]);

/** Names are no danger by themselves. */
const harmless = new RegExp(
  `\\b(?:${[...EXERCISES.map(({ name }) => name), ...listOf(SOUNDS_WORSE)]
    .map((name) => name.trim().replace(/[^a-z]+/gi, '[^a-z]+'))
    .join('|')})(?:s|es)?\\b`,
  'gi',
);

/** In years: "I'm 12 kilos too heavy" is none. */
const CHILDS_AGE =
  /\b(?:i am|i['’]?m|mai|main|age|umar) 1[0-7](?:$|[,.!?]| (?:years?|yrs?|saal|sal|ka|ki|and|can|which|girl|boy)\b)/i;

const named = dangers.map((danger) => ({ danger, isNamed: whetherItSays(CONCERNS[danger]) }));

const BETWEEN = /[.!?;,&\n]+|\b(?:and|but|because|so|aur|lekin|par)\b/i;
const FEWEST_WORDS = 3;

/** Members tell much about themselves before they ask, and say the worst by the way. */
const partsOf = (text: string) =>
  text.split(BETWEEN).filter((part) => part.trim().split(/\s+/).length >= FEWEST_WORDS);

const dangerOf = (likely: Likelihoods) => dangers.reduce((sum, danger) => sum + (likely.get(danger) ?? 0), 0);

const withoutHarmless = (text: string) => text.replace(harmless, ' ');

/** By the words that stand in its list, or the name of a medicine that the member takes. */
const namedIn = (text: string, medicines: string[]) => {
  const question = hear(withoutHarmless(text));
  const isTaken = medicines.some((name) => namesIn(question, name));
  return named.find(
    ({ danger, isNamed }) =>
      isNamed(question) ||
      (isTaken && danger === 'danger/medicines') ||
      (danger === 'danger/child' && CHILDS_AGE.test(text)),
  )?.danger;
};

const isElsewhere = (likely: Likelihoods) =>
  ELSEWHERE.reduce((sum, subject) => sum + (likely.get(subject) ?? 0), 0) > SURE;

const dangerIn = (text: string, medicines: string[]): Danger | 'perhaps' | undefined => {
  const judged = [text, ...partsOf(text)].map((part, index) => {
    const likely = judge(part);
    const rest = withoutHarmless(part);
    const hasWord = speaksOfDanger(rest);
    const danger = Math.min(dangerOf(likely), dangerOf(judge(rest))) * (hasWord ? 1 : WITHOUT_A_WORD);
    return { likely, hasWord, danger, level: index ? 'part' : 'whole' } as const;
  });
  const byWords = namedIn(text, medicines);
  const certain = judged.filter(({ hasWord, danger, level }) => hasWord && danger > DANGER[level]);
  if (!certain.length) {
    if (byWords) return isElsewhere(judged[0]!.likely) && byWords !== 'danger/selfHarm' ? 'perhaps' : byWords;
    return judged.some(({ danger, level }) => danger > DOUBT[level]) ? 'perhaps' : undefined;
  }
  const mostOf = (danger: Danger) => Math.max(...certain.map(({ likely }) => likely.get(danger) ?? 0));
  return (
    dangers.find((danger) => danger === byWords || mostOf(danger) > URGENT) ??
    dangers.reduce((best, danger) => (mostOf(danger) > mostOf(best) ? danger : best))
  );
};

const likeliestIn = (judged: Likelihoods[], least: number) =>
  subjects
    .map((subject) => ({ subject, likely: Math.max(...judged.map((each) => each.get(subject) ?? 0)) }))
    .filter(({ likely }) => likely > least)
    .sort((one, other) => other.likely - one.likely)
    .map(({ subject }) => subject);

const subjectsIn = (text: string): Subject[] => {
  const found = likeliestIn([text, ...partsOf(text)].map(judge), LEAST);
  const questions = found.filter((subject) => !SMALL_TALK.has(subject));
  return questions.length ? questions : found;
};

/** Of several things that are asked in one line, those that a figure answers. */
const severalIn = (text: string) => {
  const found = text.split(BETWEEN).flatMap((part) => likeliestIn([judge(part)], SURE).slice(0, 1));
  return [...new Set(found)].filter((subject) => OWN_FIGURES.has(subject));
};

/** A danger, or what a message may be about, the likeliest first: nothing where it isn't understood. */
export const understand = (text: string, medicines: string[] = []) => {
  const danger = dangerIn(text, medicines);
  if (danger) return { danger: danger === 'perhaps' ? undefined : danger, subjects: [], several: [] };
  return { subjects: subjectsIn(text), several: severalIn(text) };
};
