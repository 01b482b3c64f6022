import { addDays, mondayOf, weekdayIndex } from '../../../../src/lib/dates/calendarDates';
import { ENGLISH_WEEKDAYS } from '../../../../src/lib/dates/englishNames';
import { englishDate } from '../../../frame/englishDate';
import type { Asker } from '../../asker';
import { whetherItSays } from '../../question';

/** From Monday on. */
const WEEKDAYS = [
  whetherItSays({ english: 'monday, mon', hindi: 'somvar, somwar' }),
  whetherItSays({ english: 'tuesday, tue', hindi: 'mangalvar, mangalwar' }),
  whetherItSays({ english: 'wednesday, wed', hindi: 'budhvar, budhwar' }),
  whetherItSays({ english: 'thursday, thu', hindi: 'guruvar, guruwar, brihaspativar' }),
  whetherItSays({ english: 'friday, fri', hindi: 'shukravar, shukrawar' }),
  whetherItSays({ english: 'saturday, sat', hindi: 'shanivar, shaniwar' }),
  whetherItSays({ english: 'sunday, sun', hindi: 'ravivar, raviwar, itvar, itwar' }),
];
const isYesterday = whetherItSays({ english: 'yesterday, last night', hindi: 'kal' });
const isBefore = whetherItSays({ english: 'day before yesterday', hindi: 'parso, parson' });
const isTomorrow = whetherItSays({ english: 'tomorrow, tmrw', hindi: 'kal' });

const weekdayIn = ({ question }: Asker) => WEEKDAYS.findIndex((isNamed) => isNamed(question));

/** The latest one before today. */
export const weekdayMeant = (asker: Asker) => {
  const date = asker.today(asker.member());
  const weekday = weekdayIn(asker);
  if (weekday < 0) return undefined;
  const thisWeek = addDays(mondayOf(date), weekday);
  return thisWeek < date ? thisWeek : addDays(thisWeek, -7);
};

/** The past day that a question names. "Kal" is tomorrow, too. */
export const dayMeant = (asker: Asker) => {
  const date = asker.today(asker.member());
  if (isBefore(asker.question)) return addDays(date, -2);
  return isYesterday(asker.question) ? addDays(date, -1) : weekdayMeant(asker);
};

/** The day from tomorrow on that a question names. */
export const comingDayMeant = (asker: Asker) => {
  const date = asker.today(asker.member());
  if (isTomorrow(asker.question)) return addDays(date, 1);
  const weekday = weekdayIn(asker);
  return weekday < 0 ? undefined : addDays(date, ((weekday + 6 - weekdayIndex(date)) % 7) + 1);
};

export const weekdayName = (date: string) => ENGLISH_WEEKDAYS[(weekdayIndex(date) + 1) % 7]!;

/** As it stands after a fact that belongs to the day. */
export const dayInWords = ({ member, today }: Asker, date: string) => {
  const now = today(member());
  if (date === now) return 'today';
  if (date === addDays(now, -1)) return 'yesterday';
  return date < now && date > addDays(now, -7) ? `on ${weekdayName(date)}` : `on ${englishDate(date)}`;
};
