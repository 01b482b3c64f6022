import { addDays, mondayOf } from '../../../src/lib/dates/calendarDates';
import { englishDate } from '../../frame/englishDate';
import type { Asker } from '../asker';
import { whetherItSays } from '../question';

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

/** The latest one before today. */
export const weekdayMeant = ({ question, member, today }: Asker) => {
  const date = today(member());
  const weekday = WEEKDAYS.findIndex((isNamed) => isNamed(question));
  if (weekday < 0) return undefined;
  const thisWeek = addDays(mondayOf(date), weekday);
  return thisWeek < date ? thisWeek : addDays(thisWeek, -7);
};

/** The past day that a question names. "Kal" may be tomorrow too, of which nothing is logged yet. */
export const dayMeant = (asker: Asker) => {
  const date = asker.today(asker.member());
  if (isBefore(asker.question)) return addDays(date, -2);
  return isYesterday(asker.question) ? addDays(date, -1) : weekdayMeant(asker);
};

/** As it stands after a fact that belongs to the day. */
export const dayInWords = ({ member, today }: Asker, date: string) => {
  if (date === today(member())) return 'today';
  return date === addDays(today(member()), -1) ? 'yesterday' : `on ${englishDate(date)}`;
};
