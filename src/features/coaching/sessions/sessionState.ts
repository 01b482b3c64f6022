import type { CoachBooking } from '../../../api/coaching/bookings';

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
