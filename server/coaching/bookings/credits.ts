import { randomUUID } from 'node:crypto';
import type { SessionCredit } from '../../../src/api/coaching/sessionCredits';
import { SESSION_CREDIT_VALIDITY_DAYS } from '../../../src/lib/coaching/sessionCreditDays';
import { addDays } from '../../../src/lib/dates/calendarDates';
import type { Service } from '../../content/professionalList';
import { addMinutes, dateAtOffset, INDIA_OFFSET_MINUTES } from '../../frame/clock';
import type { Cost, StoredBooking, StoredCredit } from '../../store/coaching';
import type { Db } from '../../store/database';
import { priced } from '../finding/offerings';
import { amountOf } from '../payments/refunds';
import { bookingFailure } from './bookingFailure';
import { serviceOf } from './toBooking';

/** The last moment of a day in India: members read only its date. */
const expiryFrom = (at: Date) => {
  const dayAfter = addDays(dateAtOffset(at, INDIA_OFFSET_MINUTES), SESSION_CREDIT_VALIDITY_DAYS + 1);
  return new Date(addMinutes(new Date(dayAfter), INDIA_OFFSET_MINUTES).getTime() - 1).toISOString();
};

/** The session that a credit was given for. */
const sourceOf = (db: Db, { memberId, bookingId }: StoredCredit) =>
  db.coachBookings.find({ memberId, id: bookingId })!;

/** For a session that won't take place: worth what it has cost, and nothing when it was free. */
export const giveCredit = (db: Db, booking: StoredBooking, reason: StoredCredit['reason'], at: Date) => {
  const amountCents = amountOf(booking);
  if (!amountCents) return;
  const { id: bookingId, memberId } = booking;
  const dates = { createdAt: at.toISOString(), expiresAt: expiryFrom(at) };
  db.sessionCredits.insert({ id: randomUUID(), memberId, bookingId, amountCents, reason, ...dates });
};

/** The credit itself, and the price at which it pays for a service now. */
export const spendableCredit = (
  db: Db,
  { memberId, id }: { memberId: string; id: string },
  service: Service,
  now: Date,
): { credit: StoredCredit; cost: Cost } => {
  const credit = db.sessionCredits.find({ memberId, id });
  if (!credit || credit.usedFor) throw bookingFailure('credit_used');
  if (credit.expiresAt <= now.toISOString()) throw bookingFailure('credit_expired');
  // What was paid buys the same service again, whatever a coupon took off then and whatever it costs by now.
  const { offeringId, priceCents, gstCents } = sourceOf(db, credit);
  if (offeringId === service.id) return { credit, cost: { priceCents, gstCents } };
  const cost = priced(service);
  if (credit.amountCents < cost.totalCents) throw bookingFailure('credit_too_small');
  return { credit, cost };
};

export const spendCredit = (db: Db, { memberId, id }: StoredCredit, booking: StoredBooking) =>
  db.sessionCredits.update({ memberId, id }, { usedFor: booking.id, usedAt: booking.createdAt });

/** When a professional cancels, the member has the whole credit again, with all its time. */
export const returnCredit = (db: Db, { memberId, id }: StoredBooking, at: Date) => {
  const credit = db.sessionCredits.find({ memberId, usedFor: id });
  if (!credit) return false;
  const asNew = { usedFor: null, usedAt: null, expiresAt: expiryFrom(at) };
  db.sessionCredits.update({ memberId, id: credit.id }, asNew);
  return true;
};

/** As the app knows it. */
export const toCredit = (db: Db, credit: StoredCredit, now: Date): SessionCredit => {
  const { id, memberId, amountCents, reason, usedFor, usedAt, createdAt, expiresAt } = credit;
  const sessionOf = (booking: StoredBooking) => ({
    coachName: serviceOf(booking).professional.fullName,
    scheduledAt: booking.scheduledAt,
  });
  const source = sourceOf(db, credit);
  const paidFor = usedFor && db.coachBookings.find({ memberId, id: usedFor });
  return {
    id,
    amountCents,
    status: usedFor ? 'used' : expiresAt <= now.toISOString() ? 'expired' : 'available',
    reason,
    source: { ...sessionOf(source), offeringId: source.offeringId, paymentId: source.paymentId },
    usedFor: paidFor ? sessionOf(paidFor) : null,
    usedAt,
    createdAt,
    expiresAt,
  };
};
