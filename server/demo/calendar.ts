import { addMinutes } from '../frame/clock';
import { memberCalendar } from '../frame/memberCalendar';

/** Days counted back from today, where the members are. */
export const createCalendar = (now: Date, offsetMinutes: number) => {
  const { dateAt, startOf } = memberCalendar({ tzOffsetMinutes: offsetMinutes });
  const midnight = new Date(startOf(dateAt(now.toISOString())));
  const at = (daysAgo: number, hour: number) => addMinutes(midnight, (hour - daysAgo * 24) * 60);
  const dateOf = (daysAgo: number) => dateAt(at(daysAgo, 0).toISOString());
  return {
    now,
    offsetMinutes,
    at,
    dateOf,
    /** 0 is Sunday. */
    weekdayOf: (daysAgo: number) => new Date(dateOf(daysAgo)).getUTCDay(),
  };
};

export type Calendar = ReturnType<typeof createCalendar>;
