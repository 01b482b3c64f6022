/** So long before its start a session can be moved at the latest. */
export const SESSION_MOVE_HOURS = 24;
