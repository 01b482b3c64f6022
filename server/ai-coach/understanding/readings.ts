import { figuresIn, type Place, readAs } from './figures';
import { CASES, MEASURES, MOMENTS, PEOPLE, STATES } from './figureWords';
import { finding, speakingIn, type Word } from './saidOf';

export type Reading = Place & {
  measure: string;
  value: number;
  states: string[];
  /** There is one from a later time, or it is from long ago. */
  isOver: boolean;
};

export const namesIn = finding(MEASURES);
const peopleIn = finding(PEOPLE);
const statesIn = finding(STATES);
const casesIn = finding(CASES);
const momentsIn = finding(MOMENTS);

const TIMES = MOMENTS.map(([moment]) => moment);
const measured = (name: string) => MEASURES.find(([{ measure }]) => measure === name)![0];
const LOWER_PRESSURE = measured('lowerPressure');

/** Of several words the last one before a figure says more than any behind it. */
const nearest = <What>(words: readonly Word<What>[], { at }: Place) =>
  words.findLast((word) => word.at < at) ?? words[0];

const whatIn = <What>(words: readonly Word<What>[]) => words.map(({ what }) => what);

/** All that is measured in a text, by whoever has `told` something of themselves before. */
export const readingsIn = (text: string, told = ''): Reading[] => {
  const all = figuresIn(text);
  if (!all.length) return [];
  const [names, people, states, moments] = [namesIn(text), peopleIn(text), statesIn(text), momentsIn(text)];
  const cases = whatIn(casesIn(`${told} ${text}`));
  // "Weight 80" measures nothing that is known here, and "in 3 hours" says how something else was.
  const isOfAnother = ({ at, to }: Place) =>
    names.some(
      ({ what, to: end }) => what.measure === 'another' && end < at && !/\d/.test(text.slice(end, at)),
    ) || states.some((state) => state.at < at && state.to >= to);
  const figures = all.filter((figure) => !isOfAnother(figure));
  const speaking = [true, false].map((hasUnit) =>
    speakingIn(
      text,
      figures.filter(({ unit }) => !!unit === hasUnit),
    ),
  );

  const read = figures.flatMap((figure) => {
    const { saidOf, saidApart } = speaking[figure.unit ? 0 : 1]!;
    const [one = '', other] = figure.numbers;
    const fitting = names.filter(
      ({ what, at }) =>
        (what.measure !== 'another' || at < figure.at) && readAs(what, one, figure) !== undefined,
    );
    const when = saidOf(figure, moments);
    const inStates = saidOf(figure, states);
    // "Now 87" goes on with what was measured before.
    const before = fitting.findLast(({ at }) => at < figure.at);
    const goesOn =
      [...when, ...inStates, ...saidOf(figure, people)].length > 0 ||
      (before && !/\w/.test(text.slice(before.to, figure.at)));
    const name = nearest(saidOf(figure, fitting, true), figure) ?? (goesOn ? before : undefined);
    const what = name?.what ?? (figure.isPair ? measured('pressure') : undefined);
    if (!what || what.measure === 'another') return [];
    // "Fasting" names the sugar and its state, also of a second figure.
    const ofName = states.filter(({ at }) => at === name?.at);
    const moment = nearest(when, figure)?.what ?? 'sometime';
    const isLongAgo = moment !== 'now' && whatIn(when).includes('long ago');
    const said = {
      states: [...whatIn([inStates, ofName, saidApart(states)].find((some) => some.length) ?? []), ...cases],
      whose: people.findLast(({ at }) => at < figure.at)?.what ?? 'me',
      time: TIMES.indexOf(isLongAgo ? 'long ago' : moment),
    };
    return figure.numbers.flatMap((number, index) => {
      const isLower = what.measure === 'pressure' && index > 0 && Number(other) < Number(one);
      const each = isLower ? LOWER_PRESSURE : what;
      const value = readAs(each, number, figure);
      const place = { at: index ? figure.to : figure.at, to: figure.to };
      return value === undefined ? [] : { ...said, ...place, measure: each.measure, value };
    });
  });
  const isOver = ({ measure, whose, time }: (typeof read)[number]) =>
    !time || read.some((each) => each.measure === measure && each.whose === whose && each.time > time);
  return read.map((each) => ({ ...each, isOver: isOver(each) }));
};
