import { withoutDenied } from './denied';
import { type Figure, LEAST_WEIGHT, type Place } from './figures';
import { CASES, MEASURES, type Measured, MOMENTS, PEOPLE, SHOWN, STATES } from './figureWords';
import { finding, speakingIn, type Word } from './saidOf';

const namesIn = finding(MEASURES);
const peopleIn = finding(PEOPLE);
const statesIn = finding(STATES);
const casesIn = finding(CASES);
const momentsIn = finding(MOMENTS);
const shownIn = finding(SHOWN);

export const whatIn = <What>(words: readonly Word<What>[]) => words.map(({ what }) => what);

/** Of several words the last one before a figure says more than any behind it. */
export const nearest = <What>(words: readonly Word<What>[], { at }: Place) =>
  words.findLast((word) => word.at < at) ?? words[0];

/** By its unit, which measures it can be of. */
const kindOf = ({ unit }: Figure) => MEASURES.findIndex(([what]) => what.unit.test(unit));

/** "Weight 80" measures nothing that is known here, while "weight 8 kg" may be what somebody wants to lose. */
const isOfAnother = (figure: Figure, names: readonly Word<Measured>[], text: string) =>
  !figure.fallsBy &&
  !(figure.unit && Number(figure.numbers[0]) < LEAST_WEIGHT) &&
  names.some(
    ({ what, to }) => what.measure === 'another' && to < figure.at && !/\d/.test(text.slice(to, figure.at)),
  );

/** "In 3 hours" says how something else was. */
const isInState = ({ at, to }: Figure, states: readonly Place[]) =>
  states.some((state) => state.at < at && state.to >= to);

/** The figures in a text that may measure something, and what the words around them say. */
export const saidAround = (all: readonly Figure[], text: string, told: string) => {
  const [names, states] = [namesIn(text), statesIn(text)];
  const figures = all.filter((figure) => !isOfAnother(figure, names, text) && !isInState(figure, states));
  return {
    text,
    figures,
    names,
    states,
    people: peopleIn(text),
    moments: momentsIn(text),
    shown: shownIn(text),
    cases: whatIn(casesIn(withoutDenied(`${told}. ${text}`))),
    ...speakingIn(text, figures, kindOf),
  };
};
export type Said = ReturnType<typeof saidAround>;

const TIMES = MOMENTS.map(([moment]) => moment);
export const LONG_AGO = TIMES.indexOf('long ago');
export const EARLIER = TIMES.indexOf('earlier');

/** When it was so: the later, the higher. */
export const timeOf = (figure: Figure, { saidOf, moments }: Said) => {
  const when = saidOf(figure, moments);
  const moment = nearest(when, figure)?.what ?? 'sometime';
  return moment !== 'now' && whatIn(when).includes('long ago') ? LONG_AGO : TIMES.indexOf(moment);
};
