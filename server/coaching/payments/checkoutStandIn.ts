import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import * as v from 'valibot';
import { publicArea } from '../../frame/area';
import { inTimeOf } from '../../frame/caller';
import { notFound } from '../../frame/httpErrors';
import { text } from '../../frame/schemas';
import type { Services } from '../../frame/services';
import { catchUpCoaching } from '../catchUpCoaching';
import { settlePayment } from './settlePayment';

const script = readFileSync(join(__dirname, 'checkoutStandIn.js'), 'utf8');

/** What a provider says of a paid order. It is the same each time: an order can be paid only once. */
export const receiptFor = ({ vault }: Pick<Services, 'vault'>, orderId: string) => {
  const paymentId = `pay_${vault.fingerprint(orderId).slice(0, 16)}`;
  return {
    razorpay_order_id: orderId,
    razorpay_payment_id: paymentId,
    razorpay_signature: vault.signCheckout(`${orderId}|${paymentId}`),
  };
};

/** A payment provider of our own, for whoever tries the app. Its page has no sign-in: who knows an order can pay it. */
export const checkoutStandIn = publicArea('/checkout-stand-in', (services) => {
  const { get, post, db } = services;

  get('/checkout.js', ({ context }) => context.body(script, 200, { 'content-type': 'text/javascript' }));

  post('/pay', { query: v.object({ orderId: text(100) }) }, ({ query: { orderId }, context }) => {
    // The checkout's page belongs to no address.
    context.header('access-control-allow-origin', '*');
    const payment = db.coachPayments.ofOrder(orderId);
    const member = payment && db.members.find({ id: payment.memberId });
    if (!member) throw notFound("We couldn't find that order.");
    const receipt = receiptFor(services, orderId);
    // Told to the server at once: the app may have been closed before it hears of it.
    inTimeOf(member, () => {
      catchUpCoaching(services, member.id);
      settlePayment(services, payment, receipt.razorpay_payment_id);
    });
    return receipt;
  });
});
