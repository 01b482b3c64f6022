import { diffDays } from '../dates/calendarDates';

/** Strength lasts for about as long without a workout. */
const LONG_BREAK_DAYS = 21;

/**
 * The day on which a member came back from their last long break since a date, be it today; none without one. What they could lift
 * before it is too much by now. `trainedOn`: the dates of their workouts.
 */
export const cameBackOn = (since: string, trainedOn: readonly string[], today: string) => {
  const days = [since, ...trainedOn.filter((date) => date > since).sort(), today];
  return days.filter((day, index) => index > 0 && diffDays(day, days[index - 1]!) >= LONG_BREAK_DAYS).at(-1);
};
