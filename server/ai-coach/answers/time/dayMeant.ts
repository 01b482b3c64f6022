import { addDays, weekdayIndex } from '../../../../src/lib/dates/calendarDates';
import type { Asker } from '../../asker';
import { createPhraseMatcher } from '../../question';
import { isOneDay, timeRangeNamed, weekdayNamed } from './timeRangeNamed';

const isTomorrow = createPhraseMatcher({ english: 'tomorrow, tmrw', hindi: 'kal' });

/** The past day that a question names. "Kal" is tomorrow, too. */
export const dayMeant = (asker: Asker) => {
  const range = timeRangeNamed(asker);
  const isPast = range && isOneDay(range) && range.last < asker.today(asker.member());
  return isPast ? range.last : undefined;
};

/** The day from tomorrow on that a question names. */
export const comingDayMeant = (asker: Asker) => {
  const today = asker.today(asker.member());
  if (isTomorrow(asker.question)) return addDays(today, 1);
  const weekday = weekdayNamed(asker);
  return weekday === undefined ? undefined : addDays(today, ((weekday + 6 - weekdayIndex(today)) % 7) + 1);
};
