import type { CoachBooking } from '../../../src/api/coaching/bookings';
import { offeringById } from '../../content/professionalList';
import { addMinutesToIso } from '../../frame/clock';
import type { StoredBooking } from '../../store/coaching';
import { nameOf } from '../finding/offerings';

const OPENS_MINUTES_BEFORE = 10;

export const serviceOf = ({ offeringId }: Pick<StoredBooking, 'offeringId'>) => offeringById.get(offeringId)!;

export const endOf = (booking: StoredBooking) =>
  addMinutesToIso(booking.scheduledAt, serviceOf(booking).durationMinutes);

/** Whether it takes some of so many minutes from a time on. */
export const overlaps = (booking: StoredBooking, time: string, minutes: number) =>
  booking.scheduledAt < addMinutesToIso(time, minutes) && endOf(booking) > time;

/** A session as the app knows it. */
export const toBooking = (stored: StoredBooking): CoachBooking => {
  const service = serviceOf(stored);
  const { mode, professional } = service;
  return {
    id: stored.id,
    professionalId: stored.professionalId,
    professionalFullName: professional.fullName,
    offeringLabel: nameOf(service),
    serviceType: service.serviceType,
    durationMinutes: service.durationMinutes,
    priceCents: stored.priceCents,
    gstCents: stored.gstCents,
    paidByCredit: stored.priceCents > 0 && !stored.paymentId,
    scheduledAt: stored.scheduledAt,
    status: stored.status,
    proposedScheduledAt: stored.proposedScheduledAt,
    hasSummary: stored.summaryText !== null,
    sessionMode: mode,
    joinOpensAt: addMinutesToIso(stored.scheduledAt, -OPENS_MINUTES_BEFORE),
    endsAt: endOf(stored),
    meetingLink: mode === 'video' ? stored.place : null,
    meetingLocation: mode === 'in_person' ? stored.place : null,
    cancelledBy: stored.cancelledBy,
    cancelledAt: stored.cancelledAt,
    summaryText: stored.summaryText,
    summaryPublishedAt: stored.summaryPublishedAt,
  };
};
