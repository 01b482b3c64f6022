import { offeringById } from '../../content/professionalList';
import type { StoredRelationship, StoredStatus } from '../../store/coaching';
import type { Db } from '../../store/database';
import { servicesOf } from '../finding/offerings';

const BEGUN: StoredStatus[] = ['active', 'changing', 'completed', 'ended'];

/** Of what was asked for at once, one service may be booked and the other one not. */
export const hasLedToCoaching = (db: Db, { memberId, requestId }: StoredRelationship) =>
  db.coachRelationships.list({ memberId, requestId }).some(({ status }) => BEGUN.includes(status));

/** Also where the money has gone back. */
export const wasPaidFor = (
  db: Db,
  { memberId, professionalId, requestId, createdAt }: StoredRelationship,
) => {
  const asked = db.coachRelationships.list({ memberId, requestId }).map(({ serviceType }) => serviceType);
  return db.coachPayments.list({ memberId }).some(({ offeringId, paidAt }) => {
    const { professional, serviceType } = offeringById.get(offeringId)!;
    const isForIt = servicesOf(serviceType).some((service) => asked.includes(service));
    return professional.id === professionalId && isForIt && paidAt !== null && paidAt >= createdAt;
  });
};
