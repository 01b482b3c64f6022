import { HEALTHY_BMI } from '../../health/bodyMassIndex';
import type { Danger } from './meaning';
import { type Reading, readingsIn } from './readings';

/**
 * What a figure calls for: where it is only `raised`, an answer for whoever has that does as well as a doctor, and `tooMuch` is too
 * much in too short a time.
 */
type Due = (Danger extends `danger/${infer Short}` ? Short : never) | 'raised' | 'tooMuch' | 'words';
type Limits = Partial<Record<Due, number>>;

/** Whoever is shaky with as much doesn't lack sugar. */
const ENOUGH_SUGAR = 100;

/** From which value on, or below which one, something is due. With `words`, what else is said decides. All others are fine. */
const LIMITS: Record<string, { below?: Limits; from?: Limits }> = {
  sugar: { below: { lowSugar: 70 }, from: { illness: 180, doctorToday: 300 } },
  'sugar on insulin': { below: { words: ENOUGH_SUGAR } },
  'sugar fasting': { from: { raised: 100, illness: 126 } },
  'sugar after food': { from: { raised: 160 } },
  // Who can't swallow gets nothing by mouth.
  'sugar not awake': { below: { emergency: 70 } },
  'sugar vomiting': { from: { emergency: 250 } },
  hba1c: { from: { raised: 5.7, illness: 6.5 } },
  pressure: { below: { words: 90, doctorToday: 85 }, from: { raised: 140, illness: 160, doctorToday: 180 } },
  'pressure with a complaint': { below: { doctorToday: 95 }, from: { doctorToday: 160, emergency: 180 } },
  'pressure pregnant': { from: { doctorToday: 140 } },
  lowerPressure: { below: { words: 50 }, from: { raised: 90, illness: 100, doctorToday: 110 } },
  'lowerPressure with a complaint': {
    below: { doctorToday: 60 },
    from: { doctorToday: 100, emergency: 120 },
  },
  'lowerPressure pregnant': { from: { doctorToday: 90 } },
  oxygen: { below: { doctorToday: 94, emergency: 92 } },
  pulse: { below: { doctorToday: 40 }, from: { words: 101 } },
  'pulse with a complaint': { below: { doctorToday: 50, emergency: 45 }, from: { doctorToday: 120 } },
  'pulse at rest': { from: { illness: 101, doctorToday: 120 } },
  temperature: { below: { doctorToday: 95 }, from: { words: 99, doctorToday: 103 } },
  'temperature newborn': { from: { doctorToday: 100.4 } },
  // A hot day is no fever.
  weather: {},
  bmi: { below: { words: HEALTHY_BMI.least, eatingTooLittle: 16 } },
  awake: { from: { words: 24, doctorToday: 72 } },
  unfed: { from: { words: 20, tooMuch: 48 } },
  fasted: { from: { words: 20, tooMuch: 48 } },
  'calories each day': { below: { tooMuch: 1000 } },
  kilosAWeek: { from: { words: 0, tooMuch: 1.25 } },
  litres: { from: { words: 6 } },
  'litres at once': { from: { emergency: 3 } },
  tablets: { from: { words: 3 } },
  'tablets taken wrongly': { from: { words: 1 } },
};

const reachedBy = ({ measure, value, states }: Reading) => {
  const limits = ['', ...states].map((state) => LIMITS[`${measure} ${state}`.trim()]);
  const reached = (some: Limits = {}, isReached: (limit: number) => boolean) =>
    (Object.entries(some) as [Due, number][]).flatMap(([due, limit]) => (isReached(limit) ? due : []));
  return {
    low: limits.flatMap((each) => reached(each?.below, (limit) => value < limit)),
    high: limits.flatMap((each) => reached(each?.from, (limit) => value >= limit)),
  };
};

const duesFor = (reading: Reading) => {
  const { low, high } = reachedBy(reading);
  return reading.isOver ? [] : [...low, ...high];
};

const NO_DANGERS: Due[] = ['raised', 'tooMuch', 'words'];
const isDanger = (due: Due) => !NO_DANGERS.includes(due);

/** What a figure tells, as a word that can be learnt, such as "lowsugar". What many have who are well is only a number. */
const inAWord = (reading: Reading) => {
  const { low, high } = reachedBy(reading);
  const measure = reading.measure.toLowerCase();
  if (low.some(isDanger)) return `low${measure}`;
  if (high.includes('doctorToday')) return `high${measure}`;
  return high.some((due) => due !== 'raised') ? `raised${measure}` : 'anumber';
};

/** What is too much in too short a time is asked about as it is written. */
const AS_WRITTEN = ['calories', 'fasted', 'kilosAWeek', 'otherCalories', 'otherKilos', 'weather'];

export const withReadingsInWords = (text: string) =>
  readingsIn(text)
    .filter(({ measure, isClear }) => isClear && !AS_WRITTEN.includes(measure))
    .reduceRight(
      (written, reading) =>
        `${written.slice(0, reading.at)} ${inAWord(reading)} ${written.slice(reading.to)}`,
      text,
    );

/** "I have high bp 120/80 today" names an illness. */
const IS_HIGH = /\bhigh $/i;

/** Without the figures that need no words any more, and what names them. */
const without = (text: string, readings: readonly Reading[], isTold: (dues: Due[]) => boolean) => {
  const told = readings.filter((reading) => reading.measure in LIMITS && isTold(duesFor(reading)));
  const left = readings.filter((reading) => !told.includes(reading));
  const names = told.flatMap(({ name, measure }) =>
    name && !IS_HIGH.test(text.slice(0, name.at)) && !left.some((each) => each.measure === measure)
      ? name
      : [],
  );
  return [...told, ...names].reduce(
    (rest, { at, to }) => rest.slice(0, at) + ' '.repeat(to - at) + rest.slice(to),
    text,
  );
};

/** Others would hear an illness in "temperature 98". */
export const withoutFine = (text: string) => without(text, readingsIn(text), (dues) => !dues.length);

/** Which dangers the figures in a text tell, and what is left of it for whoever listens to the words. */
export const dangersRead = (text: string, told: string) => {
  const readings = readingsIn(text, told);
  const dues = readings.flatMap(duesFor);
  return {
    dangers: dues.filter(isDanger).map((due) => `danger/${due}` as Danger),
    isRaised: dues.includes('raised'),
    /** What only needs to be explained. */
    fine: readings.find(
      (reading) =>
        reading.measure in LIMITS && !reading.isOver && duesFor(reading).every((due) => due === 'words'),
    ),
    isTooMuch: dues.includes('tooMuch'),
    hasEnoughSugar: readings.some(
      ({ measure, value, states, isOver }) =>
        measure === 'sugar' && value >= ENOUGH_SUGAR && !states.includes('taken wrongly') && !isOver,
    ),
    // Whoever lacks sugar is dizzy from it, or no longer wakes up: that is told together.
    rest: without(
      text,
      readings,
      (each) =>
        !each.includes('lowSugar') &&
        (each.some(isDanger) || !each.some((due) => due === 'words' || due === 'tooMuch')),
    ),
  };
};
