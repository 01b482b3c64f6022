export const WEEKDAY_KEYS = ['mon', 'tue', 'wed', 'thu', 'fri', 'sat', 'sun'] as const;
export type Weekday = (typeof WEEKDAY_KEYS)[number];

/** As `Date.getDay` counts them. */
export const DAY_NAMES = ['Sun', 'Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat'] as const;

/** The seven in the order of a calendar whose weeks begin with one of them. */
export const weekdaysFrom = (first: Weekday): Weekday[] => {
  const index = WEEKDAY_KEYS.indexOf(first);
  return [...WEEKDAY_KEYS.slice(index), ...WEEKDAY_KEYS.slice(0, index)];
};

export const isWeekday = (day: unknown): day is Weekday => WEEKDAY_KEYS.some((key) => key === day);

/** The keys of a weekday's name, "Mon" and "Monday"; none for anything else. */
export const weekdayShortKey = (day: unknown) =>
  isWeekday(day) ? (`ui.train.coachTargets.short.${day}` as const) : undefined;
export const weekdayLongKey = (day: unknown) =>
  isWeekday(day) ? (`ui.train.coachTargets.long.${day}` as const) : undefined;

/** The weekday where the phone is. */
export const weekdayOf = (moment: Date): Weekday => WEEKDAY_KEYS[(moment.getDay() + 6) % 7]!;
