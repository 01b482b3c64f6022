import { randomBytes, randomUUID } from 'node:crypto';
import type { PaymentOrder, PaymentOrderRequest } from '../../../src/api/coaching/payments';
import { BRAND_NAME } from '../../../src/lib/brand';
import { COUPONS } from '../../content/coupons';
import type { Service } from '../../content/professionalList';
import { invalidFields } from '../../frame/httpErrors';
import type { Cost, StoredPayment } from '../../store/coaching';
import type { Db } from '../../store/database';
import type { Wanted } from '../bookings/bookSession';
import { nameOf, servicesOf, taxOn } from '../finding/offerings';
import { changeRelationship } from '../requests/relationships';

/** The least fee that a coupon leaves: providers take no order of nothing. */
const ONE_RUPEE = 100;

const costOf = ({ priceCents }: Service, couponCode: string | null): Cost => {
  const coupon = COUPONS[couponCode ?? ''];
  const fee = coupon ? Math.max(priceCents - coupon.offCents, ONE_RUPEE) : priceCents;
  return { priceCents: fee, gstCents: taxOn(fee) };
};

export const knownCoupon = (typed: PaymentOrderRequest['couponCode']) => {
  const code = typed?.trim().toUpperCase();
  if (!code) return null;
  if (Object.hasOwn(COUPONS, code)) return code;
  throw invalidFields({ couponCode: [`We don't know the coupon ${code}. Nothing was charged.`] });
};

/**
 * An order for a session. Whoever asks for the same again gets the same order: it can be paid only once, however many
 * checkouts are open.
 */
export const orderFor = (
  db: Db,
  { memberId, service, scheduledAt }: Wanted,
  couponCode: string | null,
  now: Date,
): StoredPayment => {
  const same = {
    memberId,
    offeringId: service.id,
    scheduledAt,
    couponCode,
    ...costOf(service, couponCode),
    status: 'ordered',
  } as const;
  const open = db.coachPayments.find(same);
  const at = now.toISOString();
  if (open) {
    db.coachPayments.update({ memberId, id: open.id }, { openedAt: at });
  } else {
    const orderId = `order_${randomBytes(12).toString('hex')}`;
    db.coachPayments.insert({ id: randomUUID(), orderId, ...same, openedAt: at });
  }
  for (const relationship of db.coachRelationships.list({
    memberId,
    professionalId: service.professional.id,
    status: 'accepted',
  })) {
    if (!servicesOf(service.serviceType).includes(relationship.serviceType)) continue;
    changeRelationship(db, relationship, { status: 'awaiting_payment', statusSince: at });
  }
  return db.coachPayments.find(same)!;
};

/** What the checkout is opened with. */
export const toOrder = (
  { id, orderId, priceCents, gstCents }: StoredPayment,
  service: Service,
): PaymentOrder => ({
  orderId,
  keyId: 'stand-in',
  amountCents: priceCents + gstCents,
  currency: 'INR',
  name: BRAND_NAME,
  description: `${nameOf(service)} with ${service.professional.fullName}`,
  paymentId: id,
});
