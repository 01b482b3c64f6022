import type { Purchase } from '../../src/api/coaching/purchases';
import { offeringById } from '../content/professionalList';
import { area } from '../frame/area';
import { catchUpCoaching } from './catchUpCoaching';
import { nameOf } from './finding/offerings';
import { amountOf } from './payments/refunds';

export const purchases = area('/checkout/purchases', (tools) => {
  const { get, member, db } = tools;

  /** What was paid, newest first. */
  get('/', (): Purchase[] => {
    const memberId = member().id;
    catchUpCoaching(tools, memberId);
    const refunds = new Map(db.coachRefunds.list({ memberId }).map((each) => [each.paymentId, each]));
    return db.coachPayments
      .list({ memberId })
      .flatMap((payment) => {
        const { id, offeringId, paidAt, couponCode, status } = payment;
        if (!paidAt) return [];
        const service = offeringById.get(offeringId)!;
        const refund = refunds.get(id);
        return {
          id,
          purpose: 'booking',
          itemName: `${nameOf(service)} with ${service.professional.fullName}`,
          amountCents: amountOf(payment),
          createdAt: paidAt,
          couponCode,
          activationFailed: status === 'waiting',
          refund: refund && {
            status: refund.status,
            refundedCents: refund.refundedCents,
            requestedAt: refund.requestedAt,
            processedAt: refund.processedAt,
            isPartial: refund.refundedCents < amountOf(payment),
          },
        };
      })
      .sort((one, other) => other.createdAt.localeCompare(one.createdAt));
  });
});
