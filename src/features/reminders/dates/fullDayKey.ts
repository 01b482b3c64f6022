import { ENGLISH_WEEKDAYS } from '../../../lib/dates/englishNames';

type Day = Lowercase<(typeof ENGLISH_WEEKDAYS)[number]>;

/** The key of a weekday's full name; 0 is Sunday. */
export const fullDayKey = (day: number) =>
  `ui.more.medicationForm.${ENGLISH_WEEKDAYS[day]!.toLowerCase() as Day}` as const;
