import { timingSafeEqual } from 'node:crypto';
import * as v from 'valibot';
import type {
  CheckoutResult,
  PaidBooking,
  PaymentOrderRequest,
  PaymentStatus,
} from '../../src/api/coaching/payments';
import { offeringById } from '../content/professionalList';
import { area } from '../frame/area';
import { HttpError, invalidFields, notFound } from '../frame/httpErrors';
import { type BodyOf, moment, text } from '../frame/schemas';
import type { StoredPayment } from '../store/coaching';
import { bookingFailure } from './bookings/bookingFailure';
import { refusalOf, sameSession } from './bookings/bookSession';
import { toBooking } from './bookings/toBooking';
import { catchUpCoaching } from './catchUpCoaching';
import { nameOf } from './finding/offerings';
import { refuseIfBlocked } from './messages/blocks';
import { knownCoupon, orderFor, toOrder } from './payments/orders';
import { refundSentence } from './payments/refunds';
import { rebook, settlePayment } from './payments/settlePayment';

const order = v.object({
  purpose: v.literal('booking'),
  referenceId: text(100),
  couponCode: v.optional(text(100)),
  scheduledAt: moment,
}) satisfies BodyOf<PaymentOrderRequest>;

const checkoutResult = v.object({
  razorpayOrderId: text(100),
  razorpayPaymentId: text(100),
  razorpaySignature: text(200),
}) satisfies BodyOf<CheckoutResult>;

const isSame = (one: string, other: string) => {
  const [first, second] = [Buffer.from(one), Buffer.from(other)];
  // By their bytes: one letter may have several.
  return first.length === second.length && timingSafeEqual(first, second);
};

export const payments = area('/payments', (tools) => {
  const { get, post, member, db, clock, vault, settings } = tools;
  const configured = settings.takesPayments;

  const owned = (id: string) => {
    catchUpCoaching(tools, member().id);
    const payment = db.coachPayments.find({ memberId: member().id, id });
    if (!payment?.paidAt) throw notFound("We couldn't find that payment.");
    return payment;
  };

  /** What has become of the money, in the words of the checkout. */
  const outcome = (payment: StoredPayment): PaidBooking => {
    const { id, memberId, status } = payment;
    const failed = (message: string, details?: object) =>
      new HttpError(409, 'entitlement_activation_failed', message, { ...details });
    if (status === 'refunded') throw failed(refundSentence(db, payment));
    if (status === 'waiting') {
      const message =
        "Your session couldn't be booked at that time. Pick another one: you won't be charged again.";
      throw failed(message, { paymentId: id });
    }
    const booking = db.coachBookings.find({ memberId, paymentId: id });
    if (booking?.status === 'cancelled') throw failed('You have cancelled this session since.');
    return { booking: booking && toBooking(booking) };
  };

  get('/config', () => ({ configured }));

  post('/razorpay/orders', { body: order }, ({ body: { referenceId, scheduledAt, couponCode } }) => {
    if (!configured) {
      throw new HttpError(
        409,
        'payments_off',
        "Online payment isn't switched on yet. Please try again later.",
      );
    }
    const memberId = member().id;
    const service = offeringById.get(referenceId);
    if (!service?.priceCents) {
      throw invalidFields({ referenceId: ["This service can't be paid for. Please choose another one."] });
    }
    catchUpCoaching(tools, memberId);
    refuseIfBlocked(db, memberId, service.professional);
    const coupon = knownCoupon(couponCode);
    return db.transaction(() => {
      const now = clock.now();
      const wanted = { memberId, service, scheduledAt };
      const refusal = sameSession(db, wanted) ? 'payment_in_progress' : refusalOf(db, wanted, now);
      const isPaid = refusal === 'payment_in_progress' || refusal === 'payment_retry_required';
      if (refusal) {
        throw bookingFailure(refusal, isPaid ? "You won't be charged again." : 'Nothing was charged.');
      }
      return toOrder(orderFor(db, wanted, coupon, now), service);
    });
  });

  post('/razorpay/verify', { body: checkoutResult }, ({ body }) => {
    const { razorpayOrderId: orderId, razorpayPaymentId, razorpaySignature } = body;
    const memberId = member().id;
    const payment = db.coachPayments.find({ memberId, orderId });
    if (!payment || !isSame(vault.signCheckout(`${orderId}|${razorpayPaymentId}`), razorpaySignature)) {
      throw new HttpError(422, 'payment_not_verified', "We couldn't confirm this payment.");
    }
    catchUpCoaching(tools, memberId);
    return outcome(settlePayment(tools, payment, razorpayPaymentId));
  });

  get('/:paymentId', ({ params }): PaymentStatus => {
    const service = offeringById.get(owned(params.paymentId).offeringId)!;
    return {
      referenceId: service.id,
      offeringLabel: nameOf(service),
      durationMinutes: service.durationMinutes,
    };
  });

  post(
    '/:paymentId/retry-activation',
    { body: v.object({ scheduledAt: v.optional(moment) }) },
    ({ params, body: { scheduledAt } }) => {
      const payment = owned(params.paymentId);
      const { status, id, memberId } = payment;
      if (status === 'activating' || status === 'stuck') throw bookingFailure('payment_in_progress');
      if (status === 'waiting') {
        refuseIfBlocked(db, memberId, offeringById.get(payment.offeringId)!.professional);
        rebook(tools, payment, scheduledAt);
      }
      const { booking } = outcome(db.coachPayments.find({ memberId, id })!);
      // The answer to the first time may have been lost, but another time is another wish.
      if (scheduledAt && booking?.scheduledAt !== scheduledAt) {
        throw new HttpError(
          409,
          'already_booked',
          'This session is booked already. You can move it in My Sessions.',
        );
      }
      return { booking };
    },
  );
});
