import { type Figure, figuresIn, type Place, readAs } from './figures';
import type { Measured } from './figureWords';
import { LONG_AGO, type Said, saidAround, timeOf, whatIn } from './saidAround';
import { daysGiven } from './timeGiven';
import { measureOf, whatIsMeasured } from './whatIsMeasured';

export type Reading = Place & {
  measure: string;
  value: number;
  states: string[];
  /** There is one from a later time, or it is from long ago. */
  isOver: boolean;
  /** It is told in digits, and what it measures is named or plain. */
  isClear: boolean;
  /** The word beside it that names it, if any. */
  name?: Place;
};

const A_WEEK = 7;

/** Kilos to lose say nothing until it is known in what time. */
const inItsUnit = (number: string, what: Measured, figure: Figure, text: string) => {
  const value = readAs(what, number, figure);
  if (!value || what.measure !== 'kilosAWeek') return value;
  const days = daysGiven(text, figure);
  return days && (value / days) * A_WEEK;
};

/** "Fasting" names a sugar and tells its state, also that of a second figure. "I am only sitting" may stand apart. */
const statesOf = (figure: Figure, name: Place | undefined, { states, saidOf, saidApart }: Said) => {
  const ofName = states.filter(({ at }) => at === name?.at);
  const ways = [saidOf(figure, states), ofName, saidApart(figure, states)];
  return whatIn(ways.find((some) => some.length) ?? []);
};

/** All that one figure tells: of "150/95" the second number is the lower pressure. */
const readingsOf = (figure: Figure, said: Said) => {
  const { what, name, isOwnName, isClear } = whatIsMeasured(figure, said) ?? {};
  if (!what || what.measure === 'another') return [];
  const [one, other] = figure.numbers;
  const isPressure = what.measure === 'pressure' && Number(other) < Number(one);
  const around = {
    name: isOwnName ? name : undefined,
    states: [...statesOf(figure, name, said), ...said.cases],
    whose: said.people.findLast(({ at }) => at < figure.at)?.what ?? 'me',
    time: timeOf(figure, said),
  };
  return figure.numbers.flatMap((number, index) => {
    const each = isPressure && index > 0 ? measureOf('lowerPressure') : what;
    const value = inItsUnit(number, each, figure, said.text);
    if (value === undefined) return [];
    const isInDigits = !figure.unit || /\d/.test(number);
    return {
      ...around,
      at: index ? figure.to : figure.at,
      to: figure.to,
      measure: each.measure,
      value,
      isClear: !!isClear && isInDigits,
    };
  });
};

/** Of a whole list of readings the last ones count. Each is held against all others, while nobody else is answered. */
const MOST_FIGURES = 24;

/** All that is measured in a text, by whoever has `told` something of themselves before. */
export const readingsIn = (text: string, told = ''): Reading[] => {
  const figures = figuresIn(text).slice(-MOST_FIGURES);
  if (!figures.length) return [];
  const said = saidAround(figures, text, told);
  const read = said.figures.flatMap((figure) => readingsOf(figure, said));
  return read.map((reading) => {
    const { measure, whose, time } = reading;
    const isLater = (each: typeof reading) =>
      each.measure === measure && each.whose === whose && each.time > time;
    return { ...reading, isOver: time === LONG_AGO || read.some(isLater) };
  });
};
