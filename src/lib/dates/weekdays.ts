export const WEEKDAY_KEYS = ['mon', 'tue', 'wed', 'thu', 'fri', 'sat', 'sun'] as const;
export type Weekday = (typeof WEEKDAY_KEYS)[number];

const isWeekday = (day: unknown): day is Weekday => WEEKDAY_KEYS.some((key) => key === day);

/** The keys of a weekday's name, "Mon" and "Monday"; none for anything else. */
export const weekdayShortKey = (day: unknown) =>
  isWeekday(day) ? (`ui.train.coachTargets.short.${day}` as const) : undefined;
export const weekdayLongKey = (day: unknown) =>
  isWeekday(day) ? (`ui.train.coachTargets.long.${day}` as const) : undefined;

/** The weekday where the phone is. */
export const weekdayOf = (moment: Date): Weekday => WEEKDAY_KEYS[(moment.getDay() + 6) % 7]!;
