import type { StoredBooking } from '../../store/coaching';
import type { Db } from '../../store/database';
import { hasRight } from '../requests/rights';
import { amountOf } from './refunds';

/** What the members' banks have paid out, by order. */
export type Charges = Map<string, number>;

/** For tests: everything that is wrong with the books, found from the records alone. */
export const faultsIn = (db: Db, memberIds: string[], charges: Charges) => {
  const faults: string[] = [];
  const expect = (holds: boolean, fault: string) => {
    if (!holds) faults.push(fault);
  };
  const times = new Set<string>();

  for (const memberId of memberIds) {
    const bookings = db.coachBookings.list({ memberId });
    const credits = db.sessionCredits.list({ memberId });
    const refunds = db.coachRefunds.list({ memberId });
    const relationships = db.coachRelationships.list({ memberId });
    const payments = db.coachPayments.list({ memberId });
    const chosenAt = ({ paymentId, createdAt }: StoredBooking) =>
      payments.find(({ id }) => id === paymentId)?.openedAt ?? createdAt;

    for (const payment of payments) {
      const { id, orderId, status, openedAt, paidAt } = payment;
      const booking = bookings.find(({ paymentId }) => paymentId === id);
      const credit = booking && credits.find(({ bookingId }) => bookingId === booking.id);
      const refund = refunds.find(({ paymentId }) => paymentId === id);
      const waits = relationships.some((each) => each.paymentId === id && hasRight(each, 'live'));
      const places = [booking?.status === 'confirmed', Boolean(credit), Boolean(refund), waits];
      const count = places.filter(Boolean).length;
      const where = `${status} ${id}: session, credit, refund, waits = ${places}`;
      expect(count === (paidAt ? 1 : 0), `A payment is in ${count} places. ${where}`);
      expect(!paidAt || charges.get(orderId) === amountOf(payment), `Nobody has paid that. ${where}`);
      expect(!credit || credit.amountCents === amountOf(payment), `Another credit than paid for. ${where}`);
      expect(!refund || refund.refundedCents === amountOf(payment), `Another refund than paid. ${where}`);
      expect(!booking || amountOf(booking) === amountOf(payment), `Another price than paid. ${where}`);
      const bookedSince = bookings.filter(
        ({ offeringId, createdAt }) =>
          offeringId === booking?.offeringId && createdAt > openedAt && createdAt < booking.createdAt,
      );
      const isLastChoice = bookedSince.every((each) => chosenAt(each) < openedAt);
      expect(isLastChoice, `Paid late, when another session had been chosen. ${where}`);
      const isOnlyOne = bookedSince.every(
        ({ cancelledAt }) => cancelledAt && cancelledAt <= booking!.createdAt,
      );
      expect(isOnlyOne, `Two sessions, of which the member had given one up. ${where}`);
    }

    for (const { id, usedFor, amountCents } of credits) {
      const session = usedFor && bookings.find((each) => each.id === usedFor);
      if (!session) continue;
      const isReplaced = credits.some(({ bookingId }) => bookingId === usedFor);
      expect((session.status === 'confirmed') !== isReplaced, `Credit ${id} is lost or there twice`);
      expect(amountCents >= amountOf(session), `Credit ${id} was too small`);
      expect(!session.paymentId, `Credit ${id} and money paid for one session`);
    }

    for (const booking of bookings.filter(({ status }) => status === 'confirmed')) {
      const time = `${booking.professionalId} ${booking.scheduledAt}`;
      expect(!times.has(time), `${time} was given away twice`);
      times.add(time);
      const isPaid = Boolean(booking.paymentId) || credits.some(({ usedFor }) => usedFor === booking.id);
      expect(isPaid === amountOf(booking) > 0, `Session ${booking.id} was free, or paid for nothing`);
    }
  }
  return faults;
};
