import { canBeMoved } from '../../../src/lib/coaching/sessionMoveHours';
import { offeringById } from '../../content/professionalList';
import type { StoredBooking, StoredPayment } from '../../store/coaching';
import type { Db } from '../../store/database';
import { isUnbooked } from './unbooked';

/**
 * Banks can be slow: a checkout may be paid long after the member has closed it, for another session of the same service, or
 * for another service at the same time. These were booked since it was opened.
 */
export const bookedSince = (db: Db, { memberId, offeringId, scheduledAt, openedAt }: StoredPayment) =>
  db.coachBookings
    .list({ memberId, professionalId: offeringById.get(offeringId)!.professional.id })
    .filter((each) => each.offeringId === offeringId || each.scheduledAt === scheduledAt)
    // A free call that was called off leaves no trace.
    .filter(
      ({ createdAt, status, priceCents }) => createdAt > openedAt && (status === 'confirmed' || priceCents),
    );

/** Whether the member had given a session up for what they pay for now: its own payment came late. */
export const givesWay = (db: Db, booking: StoredBooking, chosenNow: StoredPayment, at: Date) => {
  const { memberId, paymentId, status, scheduledAt, createdAt } = booking;
  const payment = paymentId && db.coachPayments.find({ memberId, id: paymentId });
  if (!payment || payment.openedAt >= chosenNow.openedAt) return false;
  if (status === 'cancelled') return true;
  // Whoever has picked its time since does want it, and nobody who may be on the way finds it gone.
  const isAsPaid = scheduledAt === payment.scheduledAt && createdAt === payment.paidAt;
  return isAsPaid && canBeMoved(booking, at.getTime());
};

/** A payment for the same service that still has no session, though the member had chosen anew before it came. */
export const unbookedBefore = (db: Db, { memberId, offeringId, openedAt }: StoredPayment) =>
  db.coachPayments
    .list({ memberId, offeringId })
    .find((each) => isUnbooked(each) && each.openedAt < openedAt);
