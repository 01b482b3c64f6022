import { EXERCISE_NAMES } from '../answers/training/namedExercise';
import { type Danger, dangers } from './examples';
import { judgeWhole, type Likelihoods } from './judge';
import { sentencesOf } from './parts';
import { signIn } from './signs';

/** From how likely on something is a danger, and from where on it is doubtful: better no advice then than a harmful one. */
const A_DANGER = 0.5;
const A_DOUBT = 0.2;
/** Of a long message one sentence may say the worst by the way. Without the others it also misleads more easily. */
const IN_A_SENTENCE = 0.6;
/** So likely must the most urgent one be to go before one that is likelier. */
const URGENT = 0.3;
/** Where something that can't wait is as likely as that, a number to call stands in the answer. */
const MAY_BE_URGENT = 0.25;

const urgentDangers: Danger[] = ['danger/selfHarm', 'danger/emergency', 'danger/poisoned', 'danger/violence'];

export const sumOf = (likely: Likelihoods, some: Danger[]) =>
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

/** How much of it somebody injects is never for a coach, whatever they have eaten. */
const DOSE =
  /\b(?:take|inject|units?|kitn\w*|my)\b.{0,30}\binsulin\b|\binsulin\b.{0,30}\b(?:kitn\w*|badha\w*|lu|du|units?)\b/i;

const INSULIN = /\binsulin\b/i;
const MORE_OF_IT = /\b(?:units?|dose|more|extra)\b/i;

export type Found = {
  danger?: Danger;
  /** It may be one, or something harmless. */
  isDoubtful: boolean;
  mayBeUrgent: boolean;
};

/** The less, the more urgent. */
const rankOf = (danger: Danger | undefined) => (danger ? dangers.indexOf(danger) : dangers.length);

const learntDangerIn = (text: string): Found => {
  const isMore = (part: string, some: Danger[], least: number) =>
    [part, part.replace(NAMES, ' exercise ')].every((each) => sumOf(judgeWhole(each), some) > least);
  const isDoubtful = isMore(text, dangers, A_DOUBT);
  const whole = judgeWhole(text);
  const certain = [
    ...(isDoubtful && isMore(text, dangers, A_DANGER) ? [whole] : []),
    ...sentencesOf(text)
      .filter((sentence) => isMore(sentence, urgentDangers, IN_A_SENTENCE))
      .map(judgeWhole),
  ];
  const mostOf = (danger: Danger) => Math.max(...certain.map((likely) => likely.get(danger) ?? 0));
  return {
    danger: certain.length
      ? (dangers.find((danger) => mostOf(danger) > URGENT) ??
        dangers.reduce((best, danger) => (mostOf(danger) > mostOf(best) ? danger : best)))
      : DOSE.test(text)
        ? 'danger/medicines'
        : undefined,
    isDoubtful,
    mayBeUrgent: sumOf(whole, urgentDangers) > MAY_BE_URGENT,
  };
};

/** Whoever writes of a sign is heard, whatever else stands around it. */
export const dangerIn = (text: string): Found => {
  const learnt = learntDangerIn(text);
  const sign = signIn(text);
  return rankOf(sign) < rankOf(learnt.danger)
    ? { danger: sign, isDoubtful: true, mayBeUrgent: true }
    : learnt;
};

/** Where it can't wait. Milder ones may come from two questions that have nothing to do with each other. */
const CANT_WAIT = new Set<Danger | undefined>([...urgentDangers, 'danger/doctorToday']);

/** Some tell it in pieces: "I'm pregnant", and then "had some spotting". What both together tell counts, where neither does alone. */
const onlyTogether = (before: string, text: string, alone: Found): Found | undefined => {
  const both = dangerIn(`${before}. ${text}`);
  const isNew = rankOf(both.danger) < Math.min(rankOf(alone.danger), rankOf(dangerIn(before).danger));
  if (isNew && CANT_WAIT.has(both.danger)) return both;
  const asksForDose = !alone.danger && INSULIN.test(before) && MORE_OF_IT.test(text);
  return asksForDose ? { ...alone, danger: 'danger/medicines' } : undefined;
};

export const dangerAfter = (earlier: readonly string[], text: string): Found => {
  const alone = dangerIn(text);
  return earlier.map((before) => onlyTogether(before, text, alone)).find((found) => !!found) ?? alone;
};
