/** A dose is to be taken from so long before its time until so long after it. */
export const MINUTES_TO_TAKE_IT = 120;
