import { addDays } from '../../../../src/lib/dates/calendarDates';
import { meanOf } from '../../../../src/lib/meanOf';
import { mayUseHealth } from '../../../health/healthConsent';
import type { Answer, Asker } from '../../asker';
import { whetherItSays } from '../../question';
import { fact, plain, say, together } from '../../say';
import { type Figure, type Quantity, valuesOf } from '../time/quantity';
import { workOf } from '../training/trainingFigures';
import { BODY_FIGURES } from './bodyFigures';
import { WITHDRAWN } from './ownFigure';

const DAYS = 84;
/** On either side. Fewer are chance. */
const FEWEST = 4;
/** What is closer than that is the same. */
const ABOUT = 0.03;

type Linked = {
  isNamed: ReturnType<typeof whetherItSays>;
  of: (asker: Asker) => Quantity;
  /** After much of the other, it is expected to go down. */
  isLower?: true;
  each: string;
};

const LINKED: Record<string, Linked> = {
  sleep: { ...BODY_FIGURES.sleep, each: 'a night' },
  steps: { ...BODY_FIGURES.steps, each: 'a day' },
  lifted: {
    isNamed: whetherItSays({
      english:
        'lift, lifting, stronger, strength, strong, workout, train, training, gym, perform, performance',
      hindi: 'uthata, uthati, taakat',
    }),
    of: (asker) => workOf(asker, 'volumeKg'),
    each: 'a workout',
  },
  recovery: { ...BODY_FIGURES.recovery, each: 'on average' },
  pulse: { ...BODY_FIGURES.pulse, each: 'on average', isLower: true },
  hrv: { ...BODY_FIGURES.hrv, each: 'on average' },
};

const middleOf = (figures: Figure[]) =>
  valuesOf(figures).toSorted((one, other) => one - other)[Math.floor(figures.length / 2)] ?? 0;

const CANT_TELL = say`I can't tell that from what you have logged. Try it for two weeks: note both each day, and hold the good days against the others.`;

/** Whether one figure of the member's goes with another: what it is after much of the other, and after little. */
export const linkedFigures: Answer = (asker) => {
  if (!mayUseHealth(asker.db, asker.member().id)) return WITHDRAWN;
  const [cause, effect] = Object.values(LINKED).filter(({ isNamed }) => isNamed(asker.question));
  if (!cause || !effect) return CANT_TELL;
  const today = asker.today(asker.member());
  const [causing, following] = [cause.of(asker), effect.of(asker)];
  const causes = causing.between(addDays(today, -DAYS), today);
  const middle = middleOf(causes);
  const figures = following.between(addDays(today, -DAYS), today);
  const after = (isMuch: boolean) => {
    const dates = new Set(causes.filter(({ value }) => value >= middle === isMuch).map(({ date }) => date));
    return figures.filter(({ date }) => dates.has(date));
  };
  const [much, little] = [after(true), after(false)];
  if (Math.min(much.length, little.length) < FEWEST) return CANT_TELL;
  const [more, less] = [meanOf(valuesOf(much)), meanOf(valuesOf(little))];
  const isSame = Math.abs(more - less) <= ABOUT * less;
  const isExpected = more > less !== !!effect.isLower;
  const shown = (label: string, value: number) =>
    fact(following.kind, `${following.name}: ${label}`, `${following.text(value)} ${effect.each}`);
  const limit = fact(causing.kind, `${causing.name}: held against`, causing.text(middle));
  return together(
    isSame
      ? say`It makes hardly any difference for you.`
      : isExpected
        ? say`Yes, it looks like it.`
        : say`No, with you it was rather the other way round.`,
    say`${plain(following.name)} with ${limit} or more of ${plain(causing.name.toLowerCase())}: ${shown('with more', more)}. With less: ${shown('with less', less)}.`,
    !isSame && say`Other things change from day to day, too, so it may be chance.`,
  );
};
