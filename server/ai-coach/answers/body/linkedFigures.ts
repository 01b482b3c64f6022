import { addDays } from '../../../../src/lib/dates/calendarDates';
import { meanOf } from '../../../../src/lib/meanOf';
import { mayUseHealth } from '../../../health/healthConsent';
import type { AnswerHandler, Asker } from '../../asker';
import { createPhraseMatcher, parseQuestion } from '../../question';
import { fact, joinSayings, plainSaying, say } from '../../say';
import { isTrainingDay } from '../time/askedOf';
import { type Figure, isAboutTheSame, type NamedQuantity, valuesOf } from '../time/quantity';
import { workOf } from '../training/trainingFigures';
import { BODY_FIGURES } from './bodyFigures';
import { ownFigure, WITHDRAWN } from './ownFigure';

const DAYS = 84;
/** On either side. Fewer are chance. */
const FEWEST = 4;

type Linked = NamedQuantity & {
  each: string;
  /** Behind a figure of it. */
  ofWhat?: string;
  /** Lower is better. */
  isLower?: true;
  /** It is worked out from the others. */
  isScore?: true;
};

const SLEEP: Linked = { ...BODY_FIGURES.sleep, each: 'a night', ofWhat: ' of sleep' };

const LINKED: Linked[] = [
  SLEEP,
  { ...BODY_FIGURES.steps, each: 'a day' },
  {
    isNamed: createPhraseMatcher({
      english:
        'lift, lifting, stronger, strength, strong, workout, train, training, gym, perform, performance',
      hindi: 'uthata, uthati, taakat',
    }),
    of: (asker) => workOf(asker, 'volumeKg'),
    each: 'a workout',
  },
  { ...BODY_FIGURES.recovery, each: 'on average', isScore: true },
  { ...BODY_FIGURES.pulse, each: 'on average', isLower: true },
  { ...BODY_FIGURES.hrv, each: 'on average' },
];

/** Behind it stands what comes first: "do I lift more after a good night". */
const COMES_FIRST = /\b(?:after|when|if|with|on days|depends? on)\b/;

/** What comes first, and what may follow from it. */
const pairNamed = ({ question }: Asker) => {
  const words = question.spelt.split(/\s+/);
  const startOf = ({ isNamed }: Linked) =>
    words.findIndex((_, at) => isNamed(parseQuestion('', words.slice(0, at + 1).join(' '))));
  const named = LINKED.filter(({ isNamed }) => isNamed(question)).toSorted(
    (one, other) => startOf(one) - startOf(other),
  );
  return COMES_FIRST.test(question.spelt) ? named.slice(0, 2).reverse() : named;
};

const middleOf = (figures: Figure[]) =>
  valuesOf(figures).toSorted((one, other) => one - other)[Math.floor(figures.length / 2)] ?? 0;

const cantTell = (asker: Asker) =>
  joinSayings(
    say`I can't tell that from what you have logged.`,
    SLEEP.isNamed(asker.question) &&
      say`For most people a good night makes everything easier, and a short one makes them slower, weaker and hungrier.`,
    say`Try it for two weeks: note both each day, and hold the good days against the others.`,
  );

/** Whether one figure of the member's goes with another: what it is after much of the other, and after little. */
export const linkedFigures: AnswerHandler = (asker) => {
  if (!mayUseHealth(asker.db, asker.member().id)) return WITHDRAWN;
  if (isTrainingDay(asker.question) && SLEEP.isNamed(asker.question)) return ownFigure('sleep')(asker);
  const [cause, effect] = pairNamed(asker);
  if (!cause || !effect) return cantTell(asker);
  const today = asker.today(asker.member());
  const [causing, following] = [cause.of(asker), effect.of(asker)];
  const causes = causing.between(addDays(today, -DAYS), today);
  const middle = middleOf(causes);
  const figures = following.between(addDays(today, -DAYS), today);
  // A night counts for the day that it ends on.
  const later = effect === SLEEP ? 1 : 0;
  const after = (isMuch: boolean) => {
    const dates = new Set(
      causes.filter(({ value }) => value >= middle === isMuch).map(({ date }) => addDays(date, later)),
    );
    return figures.filter(({ date }) => dates.has(date));
  };
  const [much, little] = [after(true), after(false)];
  if (Math.min(much.length, little.length) < FEWEST) return cantTell(asker);
  const [more, less] = [meanOf(valuesOf(much)), meanOf(valuesOf(little))];
  const isSame = isAboutTheSame(more, less);
  const isExpected = more > less !== !!effect.isLower;
  const shown = (label: string, value: number) =>
    fact(following.kind, `${following.name}: ${label}`, `${following.text(value)} ${effect.each}`);
  const limit = fact(
    causing.kind,
    `${causing.name}: held against`,
    `${causing.text(middle)}${cause.ofWhat ?? ''}`,
  );
  return joinSayings(
    isSame
      ? say`It makes hardly any difference for you.`
      : isExpected
        ? say`Yes, it looks like it.`
        : say`No, with you it was rather the other way round.`,
    say`${plainSaying(following.name)} with ${limit} or more: ${shown('with more', more)}. With less: ${shown('with less', less)}.`,
    !isSame &&
      (effect.isScore
        ? say`The score is worked out from your sleep, your pulse and how you feel.`
        : say`Other things change from day to day, too, so it may be chance.`),
  );
};
