import { addDays } from '../../../../src/lib/dates/calendarDates';
import { isRealDate } from '../../../frame/schemas';
import type { Asker } from '../../asker';
import { FESTIVALS } from './festivals';
import { monthNames, monthNumber, readTime, twoDigits } from './readTime';

const DAY_AND_MONTH = new RegExp(` (\\d{1,2}) (?:st |nd |rd |th )?(?:of )?(${monthNames}) `);
const MONTH = new RegExp(` (?:by|in|till|until|before|on) (?:the end of )?(${monthNames}) `);

const AHEAD = / in (\d{1,2}|a|an) (week|month)s? /;
const A_WEEK = 7;
const A_MONTH = 30;

/** The next such day, this year or next. */
const nextOf = (monthAndDay: string, today: string) => {
  const year = Number(today.slice(0, 4));
  return [`${year}-${monthAndDay}`, `${year + 1}-${monthAndDay}`].find(
    (date) => date > today && isRealDate(date),
  );
};

/** The day ahead, beyond this week, that a question names: of a month alone its first. */
export const comingDateMeant = (asker: Asker): string | undefined => {
  const today = asker.today(asker.member());
  const text = readTime(asker);
  const [, count, unit] = text.match(AHEAD) ?? [];
  if (unit) return addDays(today, (Number(count) || 1) * (unit === 'week' ? A_WEEK : A_MONTH));
  const [, day, ofMonth] = text.match(DAY_AND_MONTH) ?? [];
  const month = ofMonth ?? text.match(MONTH)?.[1];
  if (month) return nextOf(`${monthNumber(month)}-${twoDigits(day ?? 1)}`, today);
  const festival = Object.entries(FESTIVALS).find(([name]) => text.includes(` ${name.toLowerCase()} `));
  return festival?.[1].find((date) => date > today);
};
