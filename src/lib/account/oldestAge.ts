/** In years. A birth date before that was mistyped. */
export const OLDEST_AGE = 120;
