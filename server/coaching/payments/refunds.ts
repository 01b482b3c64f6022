import { formatRupees } from '../../../src/lib/money';
import { offeringById } from '../../content/professionalList';
import { addMinutes } from '../../frame/clock';
import { notify } from '../../frame/notify';
import type { Services } from '../../frame/services';
import type { RefundReason, StoredPayment } from '../../store/coaching';
import type { Db } from '../../store/database';
import type { Coming } from '../happening';
import { noticeLinks } from '../notices';
import { letGo } from './unbooked';

const MINUTES_TO_REFUND = 24 * 60;

export const amountOf = ({ priceCents, gstCents }: Pick<StoredPayment, 'priceCents' | 'gstCents'>) =>
  priceCents + gstCents;

const REASONS: Record<RefundReason, (name: string) => string> = {
  request_over: (name) =>
    `Your request to ${name} had ended before your payment came, so nothing was booked.`,
  paid_twice: (name) => `You had paid for a session with ${name} already.`,
  chosen_anew: (name) => `Your later choice with ${name} was booked instead.`,
  not_booked: (name) => `We couldn't book your session with ${name}.`,
  coach_changed: (name) => `You asked for somebody other than ${name}.`,
  coach_cancelled: (name) => `${name} cancelled your session.`,
  by_support: (name) => `Quvera support looked into your session with ${name}.`,
};

export const nameOfCoach = ({ offeringId }: Pick<StoredPayment, 'offeringId'>) =>
  offeringById.get(offeringId)!.professional.fullName.split(' ')[0]!;

/** What the member reads who has paid and gets the money back. */
export const refundSentence = (db: Db, payment: StoredPayment) => {
  const { memberId, id } = payment;
  const { reason, refundedCents } = db.coachRefunds.find({ memberId, paymentId: id })!;
  return `${REASONS[reason](nameOfCoach(payment))} ${formatRupees(refundedCents)} goes back to you.`;
};

/** Sends back what was paid, once. */
export const refund = (
  db: Db,
  payment: StoredPayment,
  reason: RefundReason,
  at: Date,
  refundedCents = amountOf(payment),
) => {
  const { memberId, id } = payment;
  db.coachRefunds.insert({
    paymentId: id,
    memberId,
    refundedCents,
    reason,
    status: 'pending',
    requestedAt: at.toISOString(),
  });
  db.coachPayments.update({ memberId, id }, { status: 'refunded' });
  letGo(db, payment, at);
};

export const refundWithNotice = (
  services: Services,
  payment: StoredPayment,
  reason: RefundReason,
  at: Date,
) => {
  refund(services.db, payment, reason, at);
  const title = `${formatRupees(amountOf(payment))} goes back to you`;
  const body = refundSentence(services.db, payment);
  notify(services, payment.memberId, { kind: 'billing', title, body, deepLink: noticeLinks.purchases }, at);
};

/** A bank takes a day to send money back. */
export const comingRefunds: Coming = (services, memberId) =>
  services.db.coachRefunds
    .list({ memberId, status: 'pending' })
    .map(({ paymentId, refundedCents, requestedAt, reason }) => {
      const at = addMinutes(new Date(requestedAt), MINUTES_TO_REFUND);
      const processedAt = at.toISOString();
      const happen = () => {
        services.db.coachRefunds.update({ memberId, paymentId }, { status: 'processed', processedAt });
        const title = `Your refund of ${formatRupees(refundedCents)} is on its way`;
        const name = nameOfCoach(services.db.coachPayments.find({ memberId, id: paymentId })!);
        const body = `${REASONS[reason](name)} Banks usually take 5 to 7 working days to show it.`;
        notify(services, memberId, { kind: 'billing', title, body, deepLink: noticeLinks.purchases }, at);
      };
      return { at: processedAt, happen };
    });
