import type { Member } from '../store/accounts';
import { addMinutesToIso, dateAtOffset, INDIA_OFFSET_MINUTES } from './clock';

/** Dates and moments where the member is, by the offset that their phone last sent. */
export const memberCalendar = ({ tzOffsetMinutes }: Pick<Member, 'tzOffsetMinutes'>) => {
  const offset = tzOffsetMinutes ?? INDIA_OFFSET_MINUTES;
  return {
    /** UTC minus local time. */
    offset,
    dateAt: (moment: string) => dateAtOffset(new Date(moment), offset),
    startOf: (date: string) => addMinutesToIso(date, offset),
    /** For what tells its date alone. A change of the clocks moves noon to no other one. */
    noonOf: (date: string) => addMinutesToIso(date, offset + 12 * 60),
    /** The moments between which a date lies; the second is the next day's. */
    spanOf: (date: string): [start: string, end: string] => [
      addMinutesToIso(date, offset),
      addMinutesToIso(date, offset + 24 * 60),
    ],
  };
};
