import type { Member } from '../store/accounts';
import { dateAtOffset, INDIA_OFFSET_MINUTES, later } from './clock';

/** Dates and moments where the member is, by the offset that their phone last sent. */
export const memberDays = ({ tzOffsetMinutes }: Pick<Member, 'tzOffsetMinutes'>) => {
  const offset = tzOffsetMinutes ?? INDIA_OFFSET_MINUTES;
  return {
    /** UTC minus local time. */
    offset,
    dateAt: (moment: string) => dateAtOffset(new Date(moment), offset),
    startOf: (date: string) => later(date, offset),
    /** For what tells its date alone. A change of the clocks moves noon to no other one. */
    noonOf: (date: string) => later(date, offset + 12 * 60),
    /** The moments between which a date lies; the second is the next day's. */
    spanOf: (date: string): [start: string, end: string] => [
      later(date, offset),
      later(date, offset + 24 * 60),
    ],
  };
};
