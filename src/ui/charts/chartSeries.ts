export type ChartPoint = { label: string; value: number };

type Place = { x: number; y: number };

/** Room around the plot; the labels stand in the lower one. */
const INSET = { top: 12, right: 12, bottom: 22, left: 12 };

/** The rectangle that values are drawn in; y grows downwards, so its `base` is the largest. */
export const plotArea = (width: number, height: number) => ({
  left: INSET.left,
  right: width - INSET.right,
  base: height - INSET.bottom,
  width: width - INSET.left - INSET.right,
  height: height - INSET.top - INSET.bottom,
});

const rangeFromZero = (values: number[]) => ({ low: Math.min(0, ...values), high: Math.max(1, ...values) });

/** Leaves out zero, so that small changes of a large value can be seen. */
const paddedRange = (values: number[]) => {
  const low = Math.min(...values);
  const high = Math.max(...values);
  const pad = Math.max(0.2 * (high - low), 0.05 * Math.abs(high), 1);
  return { low: low - pad, high: high + pad };
};

const heightsOf = (values: number[], plotHeight: number, fromZero: boolean) => {
  const { low, high } = fromZero ? rangeFromZero(values) : paddedRange(values);
  return values.map((value) => ((value - low) / (high - low)) * plotHeight);
};

const WIDEST_BAR = 28;
const LOWEST_BAR = 2;

export const barShapes = (data: ChartPoint[], width: number, height: number) => {
  const plot = plotArea(width, height);
  const slot = plot.width / data.length;
  const barWidth = Math.min(WIDEST_BAR, 0.6 * slot);
  const values = data.map((point) => point.value);
  return heightsOf(values, plot.height, true).map((mapped, index) => {
    const center = plot.left + slot * index + slot / 2;
    const barHeight = Math.max(LOWEST_BAR, mapped);
    return { center, x: center - barWidth / 2, y: plot.base - barHeight, width: barWidth, height: barHeight };
  });
};

/** Of a letter's size; digits are all as wide as the widest of them. */
const LETTER_WIDTH = 0.64;
export const LABEL_GAP = 4;

export const labelWidth = (text: string, letters: number) => text.length * letters * LETTER_WIDTH;

/** Leaves out a label that would touch the one before it. */
export const labelsApart = <Label extends { x: number; text: string }>(
  labels: Label[],
  letters: number,
): Label[] => {
  let taken = Number.NEGATIVE_INFINITY;
  return labels.filter(({ x, text }) => {
    const half = labelWidth(text, letters) / 2;
    if (x - half < taken + LABEL_GAP) return false;
    taken = x + half;
    return true;
  });
};

export const linePlaces = (data: ChartPoint[], width: number, height: number, fromZero: boolean): Place[] => {
  const plot = plotArea(width, height);
  const values = data.map((point) => point.value);
  return heightsOf(values, plot.height, fromZero).map((mapped, index) => ({
    x: plot.left + (data.length > 1 ? index / (data.length - 1) : 0.5) * plot.width,
    y: plot.base - mapped,
  }));
};

export const linePath = (places: Place[]) =>
  places.map(({ x, y }, index) => `${index ? 'L' : 'M'}${x.toFixed(1)},${y.toFixed(1)}`).join(' ');

/** What a screen reader says of a chart: its name, then every value. */
export const spokenChart = (name: string, data: { label: string; value: number | string }[]) =>
  `${name}. ${data.map(({ label, value }) => `${label} ${value}`).join(', ')}`;
