import { formatRupees } from '../../../src/lib/money';
import { offeringById } from '../../content/professionalList';
import { addMinutes } from '../../frame/clock';
import { notify } from '../../frame/notify';
import type { Services } from '../../frame/services';
import type { RefundReason, StoredPayment } from '../../store/coaching';
import type { Db } from '../../store/database';
import type { BookingTrouble } from '../../store/testControls';
import { bookingFailure } from '../bookings/bookingFailure';
import { bookSession, refusalOf, sameSession, type Wanted } from '../bookings/bookSession';
import { cancelForLaterChoice } from '../bookings/cancel';
import { overlaps } from '../bookings/toBooking';
import { timeRefusal } from '../finding/freeTimes';
import type { Coming } from '../happening';
import { isBlocked } from '../messages/blocks';
import { noticeLinks, takeBackRequestNotices } from '../notices';
import { hasRight } from '../requests/rights';
import { bookedSince, givesWay, unbookedBefore } from './lateChoices';
import { amountOf, nameOfCoach, refundWithNotice } from './refunds';
import { keepUnbooked, letGo } from './unbooked';

const MINUTES_TO_ACTIVATE = 1;
const MINUTES_STUCK = 24 * 60;

const wantedBy = ({ memberId, offeringId, scheduledAt }: StoredPayment): Wanted => ({
  memberId,
  service: offeringById.get(offeringId)!,
  scheduledAt,
});

const book = (services: Services, payment: StoredPayment, wanted: Wanted, at: Date) => {
  const { db } = services;
  const { memberId, id } = payment;
  db.coachPayments.update({ memberId, id }, { status: 'settled' });
  const booking = bookSession(db, wanted, { ...payment, paymentId: id }, at);
  const title = `Your session with ${nameOfCoach(payment)} is booked`;
  const body = `You paid ${formatRupees(amountOf(payment))}.`;
  const deepLink = noticeLinks.session(booking);
  notify(services, memberId, { kind: 'billing', title, body, deepLink }, at);
};

const askForAnotherTime = (services: Services, payment: StoredPayment, at: Date) => {
  keepUnbooked(services.db, payment, 'waiting', at);
  const title = `Pick another time with ${nameOfCoach(payment)}`;
  const body = `Your ${formatRupees(amountOf(payment))} is kept for it, so you won't be charged again. The time you chose couldn't be booked.`;
  const notice = { kind: 'coach', title, body, deepLink: noticeLinks.rebooking(payment) } as const;
  notify(services, payment.memberId, notice, at);
};

/** Why the session that was paid for can't be had, if it can't, and what is given up for it: a session, or a payment without one. */
const prospectsOf = (db: Db, payment: StoredPayment, at: Date) => {
  const wanted = wantedBy(payment);
  const booked = bookedSince(db, payment);
  const same = sameSession(db, wanted);
  const stays = booked.find((each) => !givesWay(db, each, payment, at));
  if (stays) return { obstacle: stays.priceCents ? 'paid_twice' : 'free_since' } as const;
  const replaced = booked.find(({ status }) => status === 'confirmed');
  if (same) {
    const isCheaper = same.id === replaced?.id && amountOf(payment) < amountOf(same);
    return { obstacle: isCheaper ? null : 'paid_twice', replaced } as const;
  }
  const unbooked = unbookedBefore(db, payment);
  const { professional, durationMinutes } = wanted.service;
  const refusal = isBlocked(db, wanted.memberId, professional.id)
    ? 'blocked'
    : unbooked
      ? timeRefusal(db, professional, wanted.scheduledAt, at, wanted.memberId)
      : refusalOf(db, wanted, at);
  // What is given up for it makes room, but may have been shorter.
  const isOwnTime =
    refusal === 'slot_unavailable' &&
    replaced?.scheduledAt === wanted.scheduledAt &&
    !db.coachBookings
      .list({ memberId: wanted.memberId, status: 'confirmed' })
      .some((each) => each.id !== replaced.id && overlaps(each, wanted.scheduledAt, durationMinutes));
  const obstacle = isOwnTime ? null : refusal;
  // Better the session that there is, or is to come, than none.
  return {
    obstacle: obstacle && (replaced || unbooked) ? 'paid_twice' : obstacle,
    replaced,
    unbooked,
  } as const;
};

const activate = (services: Services, payment: StoredPayment, at: Date) => {
  const { obstacle, replaced, unbooked } = prospectsOf(services.db, payment, at);
  const giveBack = (reason: RefundReason) => refundWithNotice(services, payment, reason, at);
  switch (obstacle) {
    case null:
      if (replaced) cancelForLaterChoice(services, replaced, at);
      if (unbooked) refundWithNotice(services, unbooked, 'chosen_anew', at);
      return book(services, payment, wantedBy(payment), at);
    case 'blocked':
      return giveBack('not_booked');
    case 'invalid_slot':
    case 'slot_unavailable':
      return askForAnotherTime(services, payment, at);
    case 'free_since':
      return giveBack('chosen_anew');
    case 'paid_twice':
    case 'payment_retry_required':
    case 'payment_in_progress':
      return giveBack('paid_twice');
    default:
      return giveBack('request_over');
  }
};

const takeTrouble = (db: Db, memberId: string) => {
  const troubles: BookingTrouble[] = ['booking fails', 'booking comes later', 'booking hangs'];
  return troubles.find((name) => db.forcedFailures.remove({ memberId, name }));
};

/**
 * Settles an order that has been paid: its session is booked, or its money kept for one or given back. The provider reports each
 * payment, and so does the app: whoever comes second finds it done.
 */
export const settlePayment = (
  services: Services,
  { memberId, id }: Pick<StoredPayment, 'memberId' | 'id'>,
  providerPaymentId: string,
) => {
  const { db, clock } = services;
  const read = () => db.coachPayments.find({ memberId, id })!;
  return db.transaction(() => {
    if (read().status !== 'ordered') return read();
    const at = clock.now();
    db.coachPayments.update({ memberId, id }, { providerPaymentId, paidAt: at.toISOString() });
    const payment = read();
    const { obstacle, replaced, unbooked } = prospectsOf(db, payment, at);
    const trouble = obstacle || replaced || unbooked ? undefined : takeTrouble(db, memberId);
    if (trouble === 'booking fails') askForAnotherTime(services, payment, at);
    else if (trouble) keepUnbooked(db, payment, trouble === 'booking hangs' ? 'stuck' : 'activating', at);
    else activate(services, payment, at);
    // Of a request that ended just before, the inbox says that nothing was charged.
    const { professional } = offeringById.get(payment.offeringId)!;
    for (const each of db.coachRelationships.list({ memberId, professionalId: professional.id })) {
      if (!hasRight(each, 'live')) takeBackRequestNotices(db, each);
    }
    return read();
  });
};

/** Sessions that are booked some time after the payment, and those that never are. */
export const comingSettlements: Coming = (services, memberId) => {
  const { db } = services;
  const late = db.coachPayments.list({ memberId, status: 'activating' }).map((payment) => {
    const at = addMinutes(new Date(payment.paidAt!), MINUTES_TO_ACTIVATE);
    const happen = () => {
      letGo(db, payment, at);
      activate(services, payment, at);
    };
    return { at: at.toISOString(), happen };
  });
  const never = db.coachPayments.list({ memberId, status: 'stuck' }).map((payment) => {
    const at = addMinutes(new Date(payment.paidAt!), MINUTES_STUCK);
    return { at: at.toISOString(), happen: () => refundWithNotice(services, payment, 'not_booked', at) };
  });
  return [...late, ...never];
};

/** Books what was paid for at another time, or at the first one again. */
export const rebook = (services: Services, payment: StoredPayment, scheduledAt = payment.scheduledAt) => {
  const { db, clock } = services;
  db.transaction(() => {
    const at = clock.now();
    letGo(db, payment, at);
    const wanted = { ...wantedBy(payment), scheduledAt };
    const refusal = refusalOf(db, wanted, at);
    if (refusal) throw bookingFailure(refusal, "You won't be charged again.");
    book(services, payment, wanted, at);
  });
};
