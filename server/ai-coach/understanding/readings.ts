import { withoutDenied } from './denied';
import { type Figure, figuresIn, LEAST_WEIGHT, type Place, readAs } from './figures';
import { CASES, KILOS, MEASURES, MOMENTS, PEOPLE, SHOWN, STATES } from './figureWords';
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
  /** The word beside it that names it, if any. */
  name?: Place;
};

const namesIn = finding(MEASURES);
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

/** By its unit, which measures it can be of. */
const kindOf = ({ unit }: Figure) => MEASURES.findIndex(([what]) => what.unit.test(unit));
const isOfKilos = ({ unit }: Figure) => new RegExp(`^(?:${KILOS})$`, 'i').test(unit);

/** "104 before the run, 61 now": nothing but sugar falls by so much from so high. */
const FALLEN = { from: 100, times: 1.6 };

/** A lower number may be an age. */
const OLDEST = 100;

const A_WEEK = 7;
/** Kilos to lose say nothing until it is known in what time. */
const inAWeek = (text: string, figure: Place, kilos: number) => {
  const days = daysGiven(text, figure);
  return days && (kilos / days) * A_WEEK;
};

/** Of a whole list of readings the last ones count. Each is held against all others, while nobody else is answered. */
const MOST_FIGURES = 24;

const whatIn = <What>(words: readonly Word<What>[]) => words.map(({ what }) => what);

/** All that is measured in a text, by whoever has `told` something of themselves before. */
export const readingsIn = (text: string, told = ''): Reading[] => {
  const all = figuresIn(text).slice(-MOST_FIGURES);
  if (!all.length) return [];
  const [names, people, states] = [namesIn(text), peopleIn(text), statesIn(text)];
  const [moments, shown] = [momentsIn(text), shownIn(text)];
  const cases = whatIn(casesIn(withoutDenied(`${told}. ${text}`)));
  /** Of "weight 84, need 74" the latter is an aim. */
  const mayName = (to: number, { at, fallsBy }: Figure) =>
    to <= at && !(fallsBy && /\d/.test(text.slice(to, at)));
  // "Weight 80" measures nothing that is known here.
  const isOfAnother = (figure: Figure) =>
    !figure.fallsBy &&
    !(figure.unit && Number(figure.numbers[0]) < LEAST_WEIGHT) &&
    names.some(
      ({ what, to }) => what.measure === 'another' && to < figure.at && !/\d/.test(text.slice(to, figure.at)),
    );
  // "In 3 hours" says how something else was.
  const isInState = ({ at, to }: Figure) => states.some((state) => state.at < at && state.to >= to);
  const figures = all.filter((figure) => !isOfAnother(figure) && !isInState(figure));
  const { saidOf, saidApart } = speakingIn(text, figures, kindOf);

  const timeOf = (figure: Figure) => {
    const when = saidOf(figure, moments);
    const moment = nearest(when, figure)?.what ?? 'sometime';
    return TIMES.indexOf(moment !== 'now' && whatIn(when).includes('long ago') ? 'long ago' : moment);
  };

  const hasFallen = (figure: Figure) =>
    timeOf(figure) > EARLIER &&
    figures.some((before) => {
      const [from, to] = [Number(before.numbers[0]), Number(figure.numbers[0])];
      const isBefore = before.at < figure.at && !before.unit && timeOf(before) === EARLIER;
      return isBefore && from >= FALLEN.from && from > FALLEN.times * to;
    });
  /** Where nothing says so. */
  const isSugar = (figure: Figure) => {
    if (figure.unit || figures.some(isOfKilos)) return false;
    // An age or a time has no point, as mmol do.
    if (cases.includes('on insulin') && figure.numbers[0]?.includes('.')) return true;
    const mayBeAge = Number(figure.numbers[0]) < OLDEST;
    const saying = mayBeAge ? shown : [...shown, ...moments];
    const isShown = cases.includes('on insulin') && saidOf<unknown>(figure, saying).length > 0;
    return isShown || (!names.length && hasFallen(figure));
  };

  /** By which name it is measured, if any, and what. */
  const measuredBy = (figure: Figure) => {
    const [one = ''] = figure.numbers;
    const fitting = names.filter(
      ({ what, to }) =>
        (what.measure !== 'another' || mayName(to, figure)) && readAs(what, one, figure) !== undefined,
    );
    // "Now 87" goes on with what was measured before.
    const isSaidMore = [moments, states, people, shown].some(
      (words) => saidOf<unknown>(figure, words).length > 0,
    );
    const goesOnWith = (some: typeof names) => {
      const before = some.findLast(({ what, at }) => at < figure.at && what.measure !== 'kilosAWeek');
      return isSaidMore || (before && !/\w/.test(text.slice(before.to, figure.at))) ? before : undefined;
    };
    const own = nearest(saidOf(figure, fitting, true), figure);
    const name = own ?? (figure.isPair ? undefined : goesOnWith(fitting));
    const clear = name?.what ?? (figure.isPair ? measured('pressure') : undefined);
    if (clear) return { own, name, what: clear, isClear: true };
    // "Fasting 97, now 59": the first is named by a word for higher ones.
    const before = goesOnWith(
      names.filter(({ what }) => readAs(measured(what.measure), one, figure) !== undefined),
    );
    const isToLose = figure.fallsBy > 0 || isOfKilos(figure);
    const unnamed = isSugar(figure) ? 'sugar' : isToLose ? 'kilosAWeek' : undefined;
    const measure = before?.what.measure ?? unnamed;
    return { own, name: before, what: measure && measured(measure), isClear: false };
  };

  const read = figures.flatMap((figure) => {
    const { own, name, what, isClear } = measuredBy(figure);
    if (!what || what.measure === 'another') return [];
    const [one, other] = figure.numbers;
    const inStates = saidOf(figure, states);
    // "Fasting" names the sugar and its state, also of a second figure.
    const ofName = states.filter(({ at }) => at === name?.at);
    const inState = [inStates, ofName, saidApart(figure, states)].find((some) => some.length) ?? [];
    const said = {
      states: [...whatIn(inState), ...cases],
      whose: people.findLast(({ at }) => at < figure.at)?.what ?? 'me',
      time: timeOf(figure),
    };
    return figure.numbers.flatMap((number, index) => {
      const isLower = what.measure === 'pressure' && index > 0 && Number(other) < Number(one);
      const { measure } = isLower ? LOWER_PRESSURE : what;
      const figured = readAs(isLower ? LOWER_PRESSURE : what, number, figure);
      const value = figured && measure === 'kilosAWeek' ? inAWeek(text, figure, figured) : figured;
      if (value === undefined) return [];
      const isInDigits = !figure.unit || /\d/.test(number);
      const place = { at: index ? figure.to : figure.at, to: figure.to };
      return { ...said, ...place, name: own, measure, value, isClear: isClear && isInDigits };
    });
  });
  const isOver = ({ measure, whose, time }: (typeof read)[number]) =>
    !time || read.some((each) => each.measure === measure && each.whose === whose && each.time > time);
  return read.map((each) => ({ ...each, isOver: isOver(each) }));
};
