import type { HealthMetricKey, HealthMetricPoint } from '../../../../api/health/healthMetrics';
import { valueOfPoint } from './metricFacts';

/** Below the plot, for the days. */
const CAPTION_ROOM = 18;
/** What two digits take, with a little air. */
const CAPTION_WIDTH = 16;

type Box = { x: number; y: number; width: number; height: number; rx: number };

/** What is drawn for one day; a day without a value has nothing. */
type DayShape = {
  date: string;
  box: Box;
  isSpan: boolean;
  dot: { cx: number; cy: number; r: number } | null;
};

const scaleOf = (metric: HealthMetricKey, points: HealthMetricPoint[]) => {
  const highs = points.map((point) =>
    metric === 'heartRate'
      ? (point.max ?? valueOfPoint(metric, point) ?? 0)
      : (valueOfPoint(metric, point) ?? 0),
  );
  const top = Math.max(1, ...highs) * 1.1;
  if (metric !== 'heartRate' && metric !== 'bloodPressure') return { bottom: 0, top };
  const lows = points
    .map(
      (point) => (metric === 'heartRate' ? (point.min ?? valueOfPoint(metric, point)) : point.diastolic) ?? 0,
    )
    .filter((low) => low > 0);
  return { bottom: Math.min(top, ...lows) * 0.85, top };
};

const spanOf = (metric: HealthMetricKey, point: HealthMetricPoint) => {
  const [low, high] =
    metric === 'heartRate'
      ? [point.min, point.max]
      : metric === 'bloodPressure'
        ? [point.diastolic, point.systolic]
        : [];
  return low == null || high == null ? null : { low, high };
};

/** The first day, each seventh after it, and today, which no other caption may touch. */
const captionsOf = (days: string[], column: number) => {
  const last = days.length - 1;
  const furthest = days.length * column - CAPTION_WIDTH / 2;
  return days.flatMap((date, index) => {
    const isShown = days.length <= 10 || index % 7 === 0 || index === last;
    const touchesLast = index < last && (last - index) * column < CAPTION_WIDTH;
    if (!isShown || touchesLast) return [];
    // The edge of a narrow chart would cut into the outer ones.
    const x = Math.min(furthest, Math.max(CAPTION_WIDTH / 2, (index + 0.5) * column));
    return [{ x, text: date.slice(-2) }];
  });
};

export const dayBarShapes = (
  metric: HealthMetricKey,
  days: string[],
  points: HealthMetricPoint[],
  width: number,
  height: number,
) => {
  const { bottom, top } = scaleOf(metric, points);
  const base = height - CAPTION_ROOM;
  const yOf = (value: number) => base - ((value - bottom) / (top - bottom || 1)) * base;
  const column = width / days.length;
  const barWidth = Math.max(3, Math.min(18, column * 0.55));
  const byDate = new Map(points.map((point) => [point.date, point]));

  const shapes = days.flatMap((date, index): DayShape[] => {
    const point = byDate.get(date);
    if (!point) return [];
    const cx = (index + 0.5) * column;
    const x = cx - barWidth / 2;
    const span = spanOf(metric, point);
    if (span) {
      const y = yOf(span.high);
      const box = { x, y, width: barWidth, height: Math.max(3, yOf(span.low) - y), rx: barWidth / 2 };
      const hasDot = metric === 'heartRate' && point.avg != null;
      const dot = hasDot ? { cx, cy: yOf(point.avg!), r: Math.min(4, barWidth / 2) } : null;
      return [{ date, box, isSpan: true, dot }];
    }
    const value = valueOfPoint(metric, point);
    if (value === null) return [];
    const tall = Math.max(2, base - yOf(value));
    const box = { x, y: base - tall, width: barWidth, height: tall, rx: Math.min(4, barWidth / 2) };
    return [{ date, box, isSpan: false, dot: null }];
  });
  return {
    bottom,
    top,
    lines: [0.25, 0.5, 0.75].map((share) => base * share),
    shapes,
    captions: captionsOf(days, column),
    captionY: height - 3,
  };
};
