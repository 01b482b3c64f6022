import { clock } from '../../platform/clock';

/**
 * The phone's offset on a date YYYY-MM-DD, taken at noon: by then a clock that changes that night has
 * changed, so a day in the past or the future is cut at its own midnights.
 */
export const localOffsetFor = (date: string) => {
  const [year = 0, month = 1, day = 1] = date.split('-').map(Number);
  return clock.offsetMinutes(new Date(year, month - 1, day, 12));
};
