import type { CoachBooking } from '../../../api/coaching/bookings';

export const endOf = ({ scheduledAt, durationMinutes }: CoachBooking) =>
  new Date(Date.parse(scheduledAt) + durationMinutes * 60_000).toISOString();

/** Of the sessions that aren't over the one that begins first, be it a running one. */
export const nextBooking = (bookings: readonly CoachBooking[] = [], now: Date) =>
  bookings
    .filter((booking) => booking.status === 'confirmed' && endOf(booking) > now.toISOString())
    .reduce<CoachBooking | null>(
      (next, booking) => (next && next.scheduledAt <= booking.scheduledAt ? next : booking),
      null,
    );
