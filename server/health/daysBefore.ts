const DAY_MS = 86_400_000;

/** The calendar date that many days before another. */
export const daysBefore = (date: string, days: number) =>
  new Date(Date.parse(date) - days * DAY_MS).toISOString().slice(0, 10);
