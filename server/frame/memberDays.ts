import type { Member } from '../store/accounts';
import { dateAtOffset, INDIA_OFFSET_MINUTES, minutesAfter } from './clock';

/** Dates and moments where the member is, by the offset that their phone last sent. */
export const memberDays = ({ tzOffsetMinutes }: Pick<Member, 'tzOffsetMinutes'>) => {
  const offset = tzOffsetMinutes ?? INDIA_OFFSET_MINUTES;
  return {
    /** UTC minus local time. */
    offset,
    dateAt: (moment: string) => dateAtOffset(new Date(moment), offset),
    startOf: (date: string) => minutesAfter(new Date(date), offset).toISOString(),
    /** For what tells its date alone. A change of the clocks moves noon to no other one. */
    noonOf: (date: string) => minutesAfter(new Date(date), offset + 12 * 60).toISOString(),
    /** The moments between which a date lies; the second is the next day's. */
    spanOf: (date: string): [start: string, end: string] => {
      const start = minutesAfter(new Date(date), offset);
      return [start.toISOString(), minutesAfter(start, 24 * 60).toISOString()];
    },
  };
};
