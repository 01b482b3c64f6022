import { addDays, weekdayIndex } from '../../../../src/lib/dates/calendarDates';
import { ENGLISH_WEEKDAYS } from '../../../../src/lib/dates/englishNames';
import { englishDate } from '../../../frame/englishDate';
import type { Asker } from '../../asker';

export const weekdayName = (date: string) => ENGLISH_WEEKDAYS[(weekdayIndex(date) + 1) % 7]!;

/** As it stands after a fact that belongs to the day. */
export const dayInWords = ({ member, today }: Asker, date: string) => {
  const now = today(member());
  if (date === now) return 'today';
  if (date === addDays(now, -1)) return 'yesterday';
  if (date < now && date > addDays(now, -7)) return `on ${weekdayName(date)}`;
  const [day, month, year] = englishDate(date).split(' ');
  return year === now.slice(0, 4) ? `on ${day} ${month}` : `on ${day} ${month} ${year}`;
};
