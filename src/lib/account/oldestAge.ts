/** In years, of a member. */
export const OLDEST_AGE = 120;
