/** So long before its start a session can be moved at the latest. */
export const SESSION_MOVE_HOURS = 24;

const HOUR_MS = 3_600_000;

export const canBeMoved = ({ scheduledAt }: { scheduledAt: string }, now: number) =>
  Date.parse(scheduledAt) - now >= SESSION_MOVE_HOURS * HOUR_MS;
