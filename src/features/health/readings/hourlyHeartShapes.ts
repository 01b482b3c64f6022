export type HourlyHeartRange = { hour: number; min: number; max: number };

const HOURS = 24;

/** One bar for each hour with readings, on a scale that spans at least 50 to 110 beats. */
export const hourlyHeartShapes = (hourly: HourlyHeartRange[], width: number, height: number) => {
  const low = Math.max(30, Math.min(60, ...hourly.map(({ min }) => min)) - 10);
  const high = Math.max(100, ...hourly.map(({ max }) => max)) + 10;
  const yOf = (beats: number) => height - ((beats - low) / (high - low)) * height;
  const column = width / HOURS;
  const barWidth = Math.max(2, column * 0.45);
  return {
    low,
    high,
    lines: [0, 6, 12, 18].map((hour) => hour * column),
    bars: hourly.map(({ hour, min, max }) => ({
      x: hour * column + (column - barWidth) / 2,
      y: yOf(max),
      width: barWidth,
      height: Math.max(2, yOf(min) - yOf(max)),
      rx: barWidth / 2,
    })),
  };
};
