import type { CoachBooking, SessionRating } from '../../src/api/coaching/bookings';
import type { PaymentOrder } from '../../src/api/coaching/payments';
import type { SessionCredit } from '../../src/api/coaching/sessionCredits';
import { nextFreeTime } from '../coaching/finding/freeTimes';
import { servicesOf } from '../coaching/finding/offerings';
import { refund } from '../coaching/payments/refunds';
import { setRelationship } from '../coaching/requests/setRelationship';
import { offeringById } from '../content/professionalList';
import { addMinutes } from '../frame/clock';
import type { BookingTrouble } from '../store/testControls';
import { type Event, eventAgo } from './habits';
import type { Life } from './life';

export type Appointment = {
  /** When it was booked. */
  hoursAgo: number;
  offeringId: string;
  /** The least number of days from then until the session. */
  daysAhead: number;
  couponCode?: string;
  withCredit?: true;
  /** In two checkouts, of which one gives the money back. */
  isPaidTwice?: true;
  trouble?: BookingTrouble;
  cancelledHoursAgo?: number;
  /** All of it lies so much further back, before the days that the demo lives through. */
  daysEarlier?: number;
  /** Half of the price. */
  supportRefundsHoursAgo?: number;
  /** To take the money back. */
  bankRefusesHoursAgo?: number;
  rating?: SessionRating & { hoursAgo: number };
};

const A_DAY = 24 * 60;

const book = async ({ phone, services }: Life, appointment: Appointment) => {
  const { db, clock } = services;
  const { memberId } = phone;
  const { offeringId, daysAhead, couponCode, withCredit, isPaidTwice, trouble } = appointment;
  const { professional, serviceType, priceCents } = offeringById.get(offeringId)!;
  const professionalId = professional.id;
  const [service] = servicesOf(serviceType);
  if (!db.coachRelationships.find({ memberId, professionalId, serviceType: service! })) {
    setRelationship(services, { memberId, professionalId, serviceType: service!, status: 'accepted' });
  }
  const now = clock.now();
  const earliest = addMinutes(now, daysAhead * A_DAY).toISOString();
  const scheduledAt = nextFreeTime(db, professional, earliest, now, memberId)!;
  const session = { professionalId, offeringId, scheduledAt };
  if (!priceCents) return phone.ask('POST', '/coaching/bookings', session);
  if (withCredit) {
    const { items } = await phone.ask<{ items: SessionCredit[] }>('GET', '/coaching/credits');
    return phone.ask('POST', '/coaching/bookings/with-credit', { ...session, creditId: items[0]!.id });
  }
  if (trouble) db.forcedFailures.insert({ memberId, name: trouble });
  const order = (code = couponCode) =>
    phone.ask<PaymentOrder>('POST', '/payments/razorpay/orders', {
      purpose: 'booking',
      referenceId: offeringId,
      scheduledAt,
      couponCode: code,
    });
  const orders = [await order(), ...(isPaidTwice ? [await order('FIRST500')] : [])];
  for (const { orderId } of orders) await phone.ask('POST', `/checkout-stand-in/pay?orderId=${orderId}`);
};

/** Moves a cancelled session with its money into the past. */
const age = ({ phone: { memberId }, services: { db } }: Life, id: string, days: number) => {
  const earlier = (moment: string | null) =>
    moment && addMinutes(new Date(moment), -days * A_DAY).toISOString();
  const booking = db.coachBookings.find({ memberId, id })!;
  const payment = db.coachPayments.find({ memberId, id: booking.paymentId! })!;
  const credit = db.sessionCredits.find({ memberId, bookingId: id })!;
  const scheduledAt = earlier(booking.scheduledAt)!;
  db.coachBookings.update(
    { memberId, id },
    { scheduledAt, createdAt: earlier(booking.createdAt)!, cancelledAt: earlier(booking.cancelledAt) },
  );
  db.coachPayments.update(
    { memberId, id: payment.id },
    { scheduledAt, openedAt: earlier(payment.openedAt)!, paidAt: earlier(payment.paidAt) },
  );
  db.sessionCredits.update(
    { memberId, id: credit.id },
    { createdAt: earlier(credit.createdAt)!, expiresAt: earlier(credit.expiresAt)! },
  );
};

/** Sessions with professionals, from the booking to what is said about them. */
export const keepAppointments = (life: Life, daysAgo: number): Event[] => {
  const { person, phone, services } = life;
  const { db, clock, settings } = services;
  const { memberId } = phone;
  if (!settings.takesPayments) return [];
  return (person.appointments ?? []).flatMap((appointment) => {
    const { hoursAgo, offeringId, cancelledHoursAgo, rating } = appointment;
    const { supportRefundsHoursAgo, bankRefusesHoursAgo } = appointment;
    const events = eventAgo(life, daysAgo, hoursAgo, () => book(life, appointment));
    const session = async () => {
      const { items } = await phone.ask<{ items: CoachBooking[] }>('GET', '/coaching/bookings');
      const { id } = offeringById.get(offeringId)!.professional;
      return items.findLast(({ professionalId }) => professionalId === id)!;
    };
    const then = (when: number | undefined, act: (bookingId: string) => unknown) => {
      if (when !== undefined) {
        events.push(...eventAgo(life, daysAgo, when, async () => act((await session()).id)));
      }
    };
    const payment = (bookingId: string) => {
      const { paymentId } = db.coachBookings.find({ memberId, id: bookingId })!;
      return db.coachPayments.find({ memberId, id: paymentId! })!;
    };
    then(cancelledHoursAgo, async (id) => {
      await phone.ask('POST', `/coaching/bookings/${id}/cancel`);
      if (appointment.daysEarlier) age(life, id, appointment.daysEarlier);
    });
    then(supportRefundsHoursAgo, (id) =>
      refund(db, payment(id), 'by_support', clock.now(), payment(id).priceCents / 2),
    );
    then(bankRefusesHoursAgo, (id) =>
      db.coachRefunds.update(
        { memberId, paymentId: payment(id).id },
        { status: 'failed', processedAt: null },
      ),
    );
    then(rating?.hoursAgo, (id) => {
      const { hoursAgo: _, ...words } = rating!;
      return phone.ask('PUT', `/coaching/bookings/${id}/rating`, words);
    });
    return events;
  });
};
