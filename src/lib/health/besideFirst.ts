const DAY = 24 * 60;

/** Minutes of the day without the break at its end: 23:50 and 0:10 lie 20 apart. */
export const besideFirst = (minutes: readonly number[]) =>
  minutes.map((each) => each - DAY * Math.round((each - minutes[0]!) / DAY));
