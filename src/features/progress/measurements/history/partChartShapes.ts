import { LABEL_GAP, labelWidth } from '../../../../ui/charts/chartSeries';
import type { DatedValue } from '../measurementChanges';
import { measureDate } from '../measurementTexts';

export const CHART_HEIGHT = 118;
const LEFT = 36;
const LABELS_LEFT = 30;
const NARROWEST = 76;
const TOP = 15.25;
const PLOT_HEIGHT = 67.5;

const boundsOf = (values: number[]) => {
  const low = Math.floor(Math.min(...values));
  const high = Math.ceil(Math.max(...values));
  return high - low < 2 ? { low: low - 1, high: high + 1 } : { low, high };
};

/** Which date stands in the middle: that of the value compared with, else of the one halfway. */
const middleIndex = (points: readonly DatedValue[], markAt: string | undefined) => {
  const marked = points.findIndex(({ at }) => at === markAt);
  return marked > 0 && marked < points.length - 1 ? marked : Math.round((points.length - 1) / 2);
};

type Place = { x: number; y: number };
type DateLabel = { x: number; text: string; anchor: 'start' | 'middle' | 'end' };

/** Below the chart: its first and last day, and one between them where it touches neither. */
const datesBelow = (
  points: readonly DatedValue[],
  places: readonly Place[],
  { width, markAt, letters }: ChartRoom,
): DateLabel[] => {
  const textOf = (index: number) => measureDate(points.at(index)!.at, 'dm');
  const first = { x: LABELS_LEFT, text: textOf(0), anchor: 'start' as const };
  const last = { x: width, text: textOf(-1), anchor: 'end' as const };
  const index = middleIndex(points, markAt);
  const middle = { x: places[index]!.x, text: textOf(index), anchor: 'middle' as const };
  const half = labelWidth(middle.text, letters) / 2 + LABEL_GAP;
  const fits =
    middle.x - half >= first.x + labelWidth(first.text, letters) &&
    middle.x + half <= last.x - labelWidth(last.text, letters);
  return fits ? [first, middle, last] : [first, last];
};

type ChartRoom = {
  width: number;
  /** The time of the value that the last one is compared with. */
  markAt?: string;
  /** Their size. */
  letters: number;
};

/** Where everything of a part's chart lies: of at least two values, oldest first. */
export const partChartShapes = (points: readonly DatedValue[], room: ChartRoom) => {
  const right = Math.max(NARROWEST, room.width - 12);
  const times = points.map(({ at }) => Date.parse(at));
  const start = times[0]!;
  const span = times.at(-1)! - start;
  const { low, high } = boundsOf(points.map(({ value }) => value));
  const yOf = (value: number) => TOP + ((high - value) / (high - low)) * PLOT_HEIGHT;
  const places = points.map(({ value }, index) => ({
    x: LEFT + (span ? (times[index]! - start) / span : 0.5) * (right - LEFT),
    y: yOf(value),
  }));
  return {
    places,
    lines: [high, (high + low) / 2, low].map((value) => ({ value, y: yOf(value) })),
    dates: datesBelow(points, places, room),
  };
};
