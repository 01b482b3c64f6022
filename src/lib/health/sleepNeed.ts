/** A general target for adults: the score of a day, the statistics and their charts all go by it. */
export const SLEEP_NEED_HOURS = 8;
