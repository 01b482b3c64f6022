export const DAY_MS = 86_400_000;

/** Dates are texts, YYYY-MM-DD: they compare by themselves, and no time zone and no clock change moves them. */
const utcOf = (date: string) => Date.parse(`${date}T00:00:00Z`);

export const addDays = (date: string, days: number): string =>
  new Date(utcOf(date) + days * DAY_MS).toISOString().slice(0, 10);

/** Whole days from `from` to `date`; negative when `date` is earlier. */
export const diffDays = (date: string, from: string): number =>
  Math.round((utcOf(date) - utcOf(from)) / DAY_MS);

/** From 0, Monday. */
export const weekdayIndex = (date: string): number => (new Date(utcOf(date)).getUTCDay() + 6) % 7;

/** Of the week that the date is in. */
export const mondayOf = (date: string): string => addDays(date, -weekdayIndex(date));
