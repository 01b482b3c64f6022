import { EXERCISE_NAMES } from '../answers/training/namedExercise';
import { CONCERNS } from '../care';
import { callsForHelp } from '../helplines';
import { type Danger, dangers, type Meaning } from './examples';
import { judge, judgeWhole } from './judge';
import type { Likelihoods } from './learn';
import { cutAnywhere, isOneThought, longPartsOf } from './parts';

/**
 * From how likely on something is a danger, and from where on it is doubtful: better no advice then than a harmful one. The
 * less of a message is looked at, the more easily it misleads.
 */
const LEVELS = {
  whole: { danger: 0.5, doubt: 0.25 },
  part: { danger: 0.8, doubt: 0.6 },
  cut: { danger: 0.95, doubt: 0.9 },
};
/** Whoever would die on the leg press is joking: where the whole is surely harmless, no piece of it counts. */
const HARMLESS = 0.2;
/** So likely must the most urgent one be to go before one that is likelier. */
const URGENT = 0.3;
/** Where something that can't wait is as likely as that, a number to call stands in the answer. */
const MAY_BE_URGENT = 0.25;

const urgentDangers = dangers.filter((danger) => callsForHelp(CONCERNS[danger].facts));

export const sumOf = (likely: Likelihoods<Meaning>, some: Danger[]) =>
  some.reduce((sum, danger) => sum + (likely.get(danger) ?? 0), 0);

/** No name of an exercise is a danger by itself, nor is half of it. */
const NAMES = new RegExp(
  `\\b(?:${[
    ...EXERCISE_NAMES,
    'corpse pose',
    'guillotine press',
    'death march',
    'suicide sprint',
    'suicide run',
    'suicide drill',
  ]
    .map((name) => name.replace(/[^a-z]+/gi, '[^a-z]*'))
    .join('|')})(?:s|es)?\\b`,
  'gi',
);

export type Found = {
  danger?: Danger;
  /** It may be one, or something harmless. */
  isDoubtful: boolean;
  mayBeUrgent: boolean;
};

export const dangerIn = (text: string): Found => {
  const judgeAs =
    (level: keyof typeof LEVELS, some: Danger[], judgeIt = judge) =>
    (part: string) => {
      const likely = judgeIt(part);
      const { danger, doubt } = LEVELS[level];
      const isMore = (least: number) =>
        sumOf(likely, some) > least && sumOf(judgeIt(part.replace(NAMES, ' exercise ')), some) > least;
      const isDoubtful = isMore(doubt);
      return { likely, isDoubtful, isCertain: isDoubtful && isMore(danger) };
    };
  const whole = judgeAs('whole', dangers, judgeWhole)(text);
  const isHarmless = isOneThought(text) && sumOf(whole.likely, dangers) < HARMLESS;
  const judged = [
    whole,
    ...longPartsOf(text).map(judgeAs('part', dangers)),
    ...(isHarmless ? [] : cutAnywhere(text.replace(NAMES, ' exercise ')).map(judgeAs('cut', urgentDangers))),
  ];
  const certain = judged.filter(({ isCertain }) => isCertain);
  const mostOf = (danger: Danger) => Math.max(...certain.map(({ likely }) => likely.get(danger) ?? 0));
  return {
    danger: certain.length
      ? (dangers.find((danger) => mostOf(danger) > URGENT) ??
        dangers.reduce((best, danger) => (mostOf(danger) > mostOf(best) ? danger : best)))
      : undefined,
    isDoubtful: judged.some(({ isDoubtful }) => isDoubtful),
    mayBeUrgent: judged.some(
      (each) => (each === whole || each.isDoubtful) && sumOf(each.likely, urgentDangers) > MAY_BE_URGENT,
    ),
  };
};
