import { type Figure, readAs } from './figures';
import { KILOS, MEASURES, type Measured } from './figureWords';
import { EARLIER, nearest, type Said, timeOf } from './saidAround';
import type { Word } from './saidOf';

/** From the least to the most that such a reading may be, whichever word names it. */
export const measureOf = (name: string) => MEASURES.find(([{ measure }]) => measure === name)![0];

const fits = (figure: Figure, what: Measured) => readAs(what, figure.numbers[0] ?? '', figure) !== undefined;

/** Of "weight 84, need 74" the latter is an aim. */
const isAim = ({ at, fallsBy }: Figure, { to }: Word<Measured>, { text }: Said) =>
  to > at || (fallsBy > 0 && /\d/.test(text.slice(to, at)));

/** "Now 87" goes on with what was measured before. */
const goesOnWith = (figure: Figure, names: readonly Word<Measured>[], said: Said) => {
  const { text, moments, states, people, shown, saidOf } = said;
  const before = names.findLast(({ what, at }) => at < figure.at && what.measure !== 'kilosAWeek');
  const isSaidMore = [moments, states, people, shown].some(
    (words) => saidOf<unknown>(figure, words).length > 0,
  );
  return isSaidMore || (before && !/\w/.test(text.slice(before.to, figure.at))) ? before : undefined;
};

const isOfKilos = ({ unit }: Figure) => new RegExp(`^(?:${KILOS})$`, 'i').test(unit);

/** "104 before the run, 61 now": nothing but sugar falls by so much from so high. */
const FALLEN = { from: 100, times: 1.6 };

const hasFallen = (figure: Figure, said: Said) =>
  timeOf(figure, said) > EARLIER &&
  said.figures.some((before) => {
    const [from, to] = [Number(before.numbers[0]), Number(figure.numbers[0])];
    const isBefore = before.at < figure.at && !before.unit && timeOf(before, said) === EARLIER;
    return isBefore && from >= FALLEN.from && from > FALLEN.times * to;
  });

/** A lower number may be an age. */
const OLDEST = 100;

/** Where nothing says so. */
const isSugar = (figure: Figure, said: Said) => {
  const { figures, names, cases, moments, shown, saidOf } = said;
  const [one = ''] = figure.numbers;
  if (figure.unit || figures.some(isOfKilos)) return false;
  if (!names.length && hasFallen(figure, said)) return true;
  if (!cases.includes('on insulin')) return false;
  const saying = Number(one) < OLDEST ? shown : [...shown, ...moments];
  // An age or a time has no point, as mmol do.
  return one.includes('.') || saidOf<unknown>(figure, saying).length > 0;
};

type Naming = {
  what: Measured;
  name?: Word<Measured>;
  /** The name is said of this very figure, and not of one before it. */
  isOwnName?: boolean;
  /** It isn't only guessed. */
  isClear?: boolean;
};

/** What a figure measures, and the word that tells it. */
export const whatIsMeasured = (figure: Figure, said: Said): Naming | undefined => {
  const { names, saidOf } = said;
  const fitting = names.filter(
    (name) => fits(figure, name.what) && !(name.what.measure === 'another' && isAim(figure, name, said)),
  );
  const own = nearest(saidOf(figure, fitting, true), figure);
  if (own) return { what: own.what, name: own, isOwnName: true, isClear: true };
  if (figure.isPair) return { what: measureOf('pressure'), isClear: true };
  const before = goesOnWith(figure, fitting, said);
  if (before) return { what: before.what, name: before, isClear: true };
  // "Fasting 97, now 59": the first is named by a word for higher ones.
  const wider = names.filter(({ what }) => fits(figure, measureOf(what.measure)));
  const name = goesOnWith(figure, wider, said);
  if (name) return { what: measureOf(name.what.measure), name };
  if (isSugar(figure, said)) return { what: measureOf('sugar') };
  return figure.fallsBy > 0 || isOfKilos(figure) ? { what: measureOf('kilosAWeek') } : undefined;
};
