/** Thirty days and the thirty before them: the sleep and the trends page share one answer. */
export const LOADED_DAYS = 60;
