import { clock } from '../../platform/clock';

export const isThisYear = (time: string | Date) => new Date(time).getFullYear() === clock.now().getFullYear();

/** For a date in words: only of another year must it be said which one. */
export const yearUnlessThis = (time: string | Date) =>
  isThisYear(time) ? {} : ({ year: 'numeric' } as const);
