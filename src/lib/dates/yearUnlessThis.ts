import { clock } from '../../platform/clock';

export const isThisYear = (time: string | Date, now = clock.now()) =>
  new Date(time).getFullYear() === now.getFullYear();

/** For a date in words: only of another year must it be said which one. */
export const yearUnlessThis = (time: string | Date, now?: Date) =>
  isThisYear(time, now) ? {} : ({ year: 'numeric' } as const);
