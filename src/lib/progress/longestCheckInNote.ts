/** In characters. */
export const LONGEST_CHECK_IN_NOTE = 280;
