/** At which one medicine is taken. */
export const MOST_TIMES_A_DAY = 12;
