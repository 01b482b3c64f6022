import type { CoachBooking } from '../../../api/coaching/bookings';
import { SESSION_MOVE_HOURS } from '../../../lib/coaching/sessionMoveHours';

/** A session under way counts as completed; it can still be joined. */
export type SessionKind = 'cancelled' | 'upcoming' | 'completed';

export const sessionKind = (
  { status, scheduledAt }: Pick<CoachBooking, 'status' | 'scheduledAt'>,
  now: number,
): SessionKind => {
  if (status === 'cancelled') return 'cancelled';
  return Date.parse(scheduledAt) > now ? 'upcoming' : 'completed';
};

/** The new time that the professional asks for, as long as there is something to move. */
export const openProposal = (
  booking: Pick<CoachBooking, 'status' | 'scheduledAt' | 'proposedScheduledAt'>,
  now: number,
) => (sessionKind(booking, now) === 'upcoming' && booking.proposedScheduledAt) || null;

const HOUR_MS = 3_600_000;

export const canBeMoved = ({ scheduledAt }: Pick<CoachBooking, 'scheduledAt'>, now: number) =>
  Date.parse(scheduledAt) - now >= SESSION_MOVE_HOURS * HOUR_MS;
