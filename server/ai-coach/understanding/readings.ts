import { type Figure, figuresIn, type Place, readAs } from './figures';
import { CASES, MEASURES, MOMENTS, PEOPLE, SHOWN, STATES } from './figureWords';
import { finding, speakingIn, type Word } from './saidOf';
import { daysGiven } from './timeGiven';

export type Reading = Place & {
  measure: string;
  value: number;
  states: string[];
  /** There is one from a later time, or it is from long ago. */
  isOver: boolean;
  /** It is told in digits, and what it measures is named or plain. */
  isClear: boolean;
};

export const namesIn = finding(MEASURES);
const peopleIn = finding(PEOPLE);
const statesIn = finding(STATES);
const casesIn = finding(CASES);
const momentsIn = finding(MOMENTS);
const shownIn = finding(SHOWN);

const TIMES = MOMENTS.map(([moment]) => moment);
const EARLIER = TIMES.indexOf('earlier');
const measured = (name: string) => MEASURES.find(([{ measure }]) => measure === name)![0];
const LOWER_PRESSURE = measured('lowerPressure');

/** Of several words the last one before a figure says more than any behind it. */
const nearest = <What>(words: readonly Word<What>[], { at }: Place) =>
  words.findLast((word) => word.at < at) ?? words[0];

/** By its unit, which measures it can be of: a word that speaks of calories speaks of no days. */
const kindOf = ({ unit }: Figure) => MEASURES.findIndex(([what]) => what.unit.test(unit));

/** "104 before the run, 61 now": nothing but sugar falls by so much from so high. */
const FALLEN = { from: 100, times: 1.6 };

/** In kilos. "Weight 9 kg" says by how much it should change. */
const LEAST_WEIGHT = 30;
const A_WEEK = 7;
/** Kilos to lose say nothing until it is known in what time. */
const inAWeek = (text: string, figure: Place, kilos: number) => {
  const days = daysGiven(text, figure);
  return days && (kilos / days) * A_WEEK;
};

const whatIn = <What>(words: readonly Word<What>[]) => words.map(({ what }) => what);

/** All that is measured in a text, by whoever has `told` something of themselves before. */
export const readingsIn = (text: string, told = ''): Reading[] => {
  const all = figuresIn(text);
  if (!all.length) return [];
  const [names, people, states, moments] = [namesIn(text), peopleIn(text), statesIn(text), momentsIn(text)];
  const cases = whatIn(casesIn(`${told} ${text}`));
  // "Weight 80" measures nothing that is known here, and "in 3 hours" says how something else was.
  const isOfAnother = ({ at, to, unit, numbers, fallsBy }: Figure) =>
    (!fallsBy &&
      !(unit && Number(numbers[0]) < LEAST_WEIGHT) &&
      names.some(
        ({ what, to: end }) => what.measure === 'another' && end < at && !/\d/.test(text.slice(end, at)),
      )) ||
    states.some((state) => state.at < at && state.to >= to);
  const figures = all.filter((figure) => !isOfAnother(figure));
  const speaking = new Map(
    Array.from(new Set(figures.map(kindOf)), (kind) => {
      const alike = figures.filter((figure) => kindOf(figure) === kind);
      return [kind, speakingIn(text, alike)] as const;
    }),
  );
  const saidOf: ReturnType<typeof speakingIn>['saidOf'] = (figure, words, areNames) =>
    speaking.get(kindOf(figure as Figure))!.saidOf(figure, words, areNames);

  const timeOf = (figure: Figure) => {
    const when = saidOf(figure, moments);
    const moment = nearest(when, figure)?.what ?? 'sometime';
    return TIMES.indexOf(moment !== 'now' && whatIn(when).includes('long ago') ? 'long ago' : moment);
  };
  const hasFallen = (figure: Figure) =>
    !names.length &&
    figures.some((before) => {
      const [from, to] = [before, figure].map(({ numbers }) => Number(numbers[0]));
      const isBefore = timeOf(before) === EARLIER && timeOf(figure) > EARLIER;
      return (
        isBefore &&
        before.at < figure.at &&
        !before.unit &&
        from! >= FALLEN.from &&
        from! > FALLEN.times * to!
      );
    });
  const read = figures.flatMap((figure) => {
    const { saidApart } = speaking.get(kindOf(figure))!;
    const [one = '', other] = figure.numbers;
    const fitting = names.filter(
      ({ what, at }) =>
        (what.measure !== 'another' || at < figure.at) && readAs(what, one, figure) !== undefined,
    );
    const inStates = saidOf(figure, states);
    // "Now 87" goes on with what was measured before.
    const isOfATime = [...saidOf(figure, moments), ...inStates, ...saidOf(figure, people)].length > 0;
    const namedBefore = (some: typeof names) => {
      const before = some.findLast(({ at }) => at < figure.at);
      return isOfATime || (before && !/\w/.test(text.slice(before.to, figure.at))) ? before : undefined;
    };
    const name = nearest(saidOf(figure, fitting, true), figure) ?? namedBefore(fitting);
    const clear = name?.what ?? (figure.isPair ? measured('pressure') : undefined);
    // "Fasting 97, now 59": the first is named by a word for higher ones.
    const alike = namedBefore(
      names.filter(({ what }) => readAs(measured(what.measure), one, figure) !== undefined),
    );
    const isShown = cases.includes('on insulin') && saidOf(figure, shownIn(text)).length > 0;
    const isSugar = !figure.unit && (isShown || hasFallen(figure));
    const what =
      clear ?? (alike && measured(alike.what.measure)) ?? (isSugar ? measured('sugar') : undefined);
    if (!what || what.measure === 'another') return [];
    // "Fasting" names the sugar and its state, also of a second figure.
    const ofName = states.filter(({ at }) => at === (name ?? alike)?.at);
    const said = {
      states: [...whatIn([inStates, ofName, saidApart(states)].find((some) => some.length) ?? []), ...cases],
      whose: people.findLast(({ at }) => at < figure.at)?.what ?? 'me',
      time: timeOf(figure),
    };
    return figure.numbers.flatMap((number, index) => {
      const isLower = what.measure === 'pressure' && index > 0 && Number(other) < Number(one);
      const each = isLower ? LOWER_PRESSURE : what;
      const told = readAs(each, number, figure);
      const value = told && each.measure === 'kilosAWeek' ? inAWeek(text, figure, told) : told;
      const place = { at: index ? figure.to : figure.at, to: figure.to };
      const isClear = !!clear && (!figure.unit || /\d/.test(number));
      return value === undefined ? [] : { ...said, ...place, measure: each.measure, value, isClear };
    });
  });
  const isOver = ({ measure, whose, time }: (typeof read)[number]) =>
    !time || read.some((each) => each.measure === measure && each.whose === whose && each.time > time);
  return read.map((each) => ({ ...each, isOver: isOver(each) }));
};
