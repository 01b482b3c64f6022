import { offeringById } from '../../content/professionalList';
import type { PaymentStatus, StoredPayment, StoredRelationship } from '../../store/coaching';
import type { Db } from '../../store/database';
import { servicesOf } from '../finding/offerings';
import { noticeLinks } from '../notices';
import { endBlockedRequests } from '../requests/endBlockedRequests';
import { changeRelationship, payByFrom } from '../requests/relationships';
import { hasRight } from '../requests/rights';

const UNBOOKED = ['activating', 'stuck', 'waiting'] as const satisfies PaymentStatus[];
type Unbooked = (typeof UNBOOKED)[number];

export const isUnbooked = ({ status }: StoredPayment) => UNBOOKED.some((each) => each === status);

/** While a payment has no session, the request behind it says so, and nothing else can be booked with that professional. */
export const keepUnbooked = (
  db: Db,
  { id, memberId, offeringId }: StoredPayment,
  status: Unbooked,
  at: Date,
) => {
  db.coachPayments.update({ memberId, id }, { status });
  const { professional, serviceType } = offeringById.get(offeringId)!;
  const relationships = db.coachRelationships
    .list({ memberId, professionalId: professional.id })
    .filter((each) => hasRight(each, 'book') && servicesOf(serviceType).includes(each.serviceType));
  const isInProgress = status !== 'waiting';
  for (const relationship of relationships) {
    const changes: Partial<StoredRelationship> =
      relationship.status === 'active'
        ? // Coaching that has begun goes on, and the professional keeps what they may see.
          { stuck: isInProgress }
        : {
            status: isInProgress ? 'activating' : 'activation_failed',
            statusSince: at.toISOString(),
            stuck: status === 'stuck',
          };
    changeRelationship(db, relationship, { ...changes, paymentId: id });
  }
};

/** The money has found its place, or is about to: the request can be booked, and paid for, as before. */
export const letGo = (db: Db, payment: StoredPayment, at: Date) => {
  const { id, memberId, offeringId } = payment;
  const statusSince = at.toISOString();
  db.notifications.remove({ memberId, deepLink: noticeLinks.rebooking(payment) });
  for (const relationship of db.coachRelationships.list({ memberId, paymentId: id })) {
    const { status } = relationship;
    const wasHeldUp = status === 'activating' || status === 'activation_failed';
    changeRelationship(db, relationship, {
      paymentId: null,
      stuck: false,
      ...(wasHeldUp && { status: 'accepted', statusSince, payBy: payByFrom(statusSince) }),
    });
  }
  endBlockedRequests(db, { memberId, professionalId: offeringById.get(offeringId)!.professional.id }, at);
};
