import { clock } from '../../platform/clock';

const padded = (value: number, digits: number) => String(value).padStart(digits, '0');

/** The calendar date of a moment where the phone is, as YYYY-MM-DD. */
export const localDateString = (at: Date | string | number = clock.now()) => {
  const moment = new Date(at);
  return [
    padded(moment.getFullYear(), 4),
    padded(moment.getMonth() + 1, 2),
    padded(moment.getDate(), 2),
  ].join('-');
};
