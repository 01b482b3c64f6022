import { offeringById } from '../../content/professionalList';
import type { PaymentStatus, StoredPayment, StoredRelationship } from '../../store/coaching';
import type { Db } from '../../store/database';
import { servicesOf } from '../finding/offerings';
import { changeRelationship, payByFrom } from '../requests/relationships';
import { can } from '../requests/rights';

type Unbooked = Extract<PaymentStatus, 'activating' | 'stuck' | 'waiting'>;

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
    .filter((each) => can(each, 'book') && servicesOf(serviceType).includes(each.serviceType));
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

/** To the page on which the member picks another time. */
export const rebookLink = ({ id, offeringId }: StoredPayment) =>
  `coaching/rebook?professionalId=${offeringById.get(offeringId)!.professional.id}&paymentId=${id}`;

/** The money has found its place, or is about to: the request can be booked, and paid for, as before. */
export const letGo = (db: Db, payment: StoredPayment, at: Date) => {
  const { id, memberId } = payment;
  const statusSince = at.toISOString();
  db.notifications.remove({ memberId, deepLink: rebookLink(payment) });
  for (const relationship of db.coachRelationships.list({ memberId, paymentId: id })) {
    const { status } = relationship;
    const wasHeldUp = status === 'activating' || status === 'activation_failed';
    changeRelationship(db, relationship, {
      paymentId: null,
      stuck: false,
      ...(wasHeldUp && { status: 'accepted', statusSince, payBy: payByFrom(statusSince) }),
    });
  }
};
