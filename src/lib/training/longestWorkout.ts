/** Whoever trains past midnight is still in the workout of the evening. */
export const LONGEST_WORKOUT_MINUTES = 6 * 60;
