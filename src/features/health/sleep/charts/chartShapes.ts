import { NOON } from '../statistics/bedTimes';
import { meetsNeed } from '../statistics/nights';

const MARGIN = { top: 10, right: 8, bottom: 20, left: 8 };
/** Beside the windows, for the times of day. */
const AXIS = 34;
/** From 18:00 to 12:00 the next day. */
const WINDOW_MIN = 18 * 60;
const SIX_PM_AFTER_NOON = 6 * 60;

export type SleptNight = { label: string; hours: number };
export type NightWindow = {
  label: string;
  /** Minutes after noon. */
  bedMin: number;
  /** Minutes after midnight. */
  wakeMin: number;
};

const within = (value: number, low: number, high: number) => Math.min(high, Math.max(low, value));

/** Equal columns side by side, each with the centre of its bar. */
const columns = (count: number, from: number, to: number, share: number, widest: number) => {
  const slot = (to - from) / count;
  return {
    barWidth: within(slot * share, 3, widest),
    centerOf: (index: number) => from + slot * index + slot / 2,
  };
};

const barAt = (center: number, width: number, top: number, height: number) => ({
  center,
  bar: { x: center - width / 2, y: top, width, height, rx: Math.min(4, width / 2) },
});

export const sleepBarShapes = (nights: SleptNight[], needHours: number, width: number, height: number) => {
  const highest = Math.max(needHours + 1, ...nights.map(({ hours }) => hours));
  const plotHeight = height - MARGIN.top - MARGIN.bottom;
  const base = MARGIN.top + plotHeight;
  const left = MARGIN.left;
  const right = width - MARGIN.right;
  const { barWidth, centerOf } = columns(nights.length, left, right, 0.6, 24);
  return {
    left,
    right,
    base,
    needY: base - (needHours / highest) * plotHeight,
    bars: nights.map(({ label, hours }, index) => {
      const tall = Math.max(2, (hours / highest) * plotHeight);
      return {
        ...barAt(centerOf(index), barWidth, base - tall, tall),
        label,
        met: meetsNeed(hours, needHours),
      };
    }),
  };
};

export const sleepWindowShapes = (nights: NightWindow[], width: number, height: number) => {
  const plotHeight = height - MARGIN.top - MARGIN.bottom;
  const left = MARGIN.left + AXIS;
  const right = width - MARGIN.right;
  const yOf = (minutesAfterSix: number) =>
    MARGIN.top + (within(minutesAfterSix, 0, WINDOW_MIN) / WINDOW_MIN) * plotHeight;
  const { barWidth, centerOf } = columns(nights.length, left, right, 0.5, 16);
  return {
    left,
    right,
    labelX: MARGIN.left,
    lines: [0, 360, 720, 1080].map(yOf),
    bars: nights.map(({ label, bedMin, wakeMin }, index) => {
      const top = yOf(bedMin - SIX_PM_AFTER_NOON);
      const bottom = yOf(wakeMin + NOON - SIX_PM_AFTER_NOON);
      return { ...barAt(centerOf(index), barWidth, top, Math.max(2, bottom - top)), label };
    }),
  };
};

/** Null below two values: one point has no direction. */
export const sparklinePath = (values: number[], width: number, height: number) => {
  if (values.length < 2) return null;
  const [low, high] = [Math.min(...values), Math.max(...values)];
  return values
    .map((value, index) => {
      const x = 2 + (index / (values.length - 1)) * (width - 4);
      const share = high === low ? 0.5 : 1 - (value - low) / (high - low);
      return `${index ? 'L' : 'M'}${x.toFixed(1)},${(2 + share * (height - 4)).toFixed(1)}`;
    })
    .join(' ');
};
