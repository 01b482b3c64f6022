/** This week and the one before it: what the hub shows, and what tells how regular the nights are. */
export const TREND_DAYS = 14;
/** Thirty days and the thirty before them: the sleep and the trends page share one answer. */
export const LOADED_DAYS = 60;
