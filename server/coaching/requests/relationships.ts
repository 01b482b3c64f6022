import { randomUUID } from 'node:crypto';
import type { ServiceType } from '../../../src/api/coaching/professionals';
import type { CoachingRelationship } from '../../../src/api/coaching/relationships';
import { REQUEST_PAY_HOURS } from '../../../src/lib/coaching/requestPayHours';
import { REQUEST_REPLY_HOURS } from '../../../src/lib/coaching/requestReplyHours';
import { offeringById, professionalById } from '../../content/professionalList';
import { addMinutesToIso } from '../../frame/clock';
import type { StoredRelationship } from '../../store/coaching';
import type { Db } from '../../store/database';
import { nameOf } from '../finding/offerings';
import { noticeLinks, takeBackRequestNotices } from '../notices';
import { keepAccess } from './access';
import { hasLedToCoaching, wasPaidFor } from './cameOfIt';
import { hasRight } from './rights';

export const replyByOf = ({ createdAt }: Pick<StoredRelationship, 'createdAt'>) =>
  addMinutesToIso(createdAt, REQUEST_REPLY_HOURS * 60);

/** Whoever was accepted has so long to book, from the moment on when there is a fee. */
export const payByFrom = (moment: string) => addMinutesToIso(moment, REQUEST_PAY_HOURS * 60);

export const isFeeMissing = ({ status, payBy }: Pick<StoredRelationship, 'status' | 'payBy'>) =>
  status === 'accepted' && payBy === null;

type NewRequest = Pick<StoredRelationship, 'memberId' | 'professionalId' | 'status' | 'createdAt'> &
  Partial<StoredRelationship>;

/** Asks a professional for one service or for two at once, which makes a relationship for each. */
export const addRequest = (db: Db, services: ServiceType[], request: NewRequest) => {
  const { memberId } = request;
  const requestId = randomUUID();
  // Each answer that came to nothing proposes to ask again.
  db.notifications.remove({ memberId, deepLink: noticeLinks.professionals });
  for (const each of db.coachRelationships.list({ memberId })) {
    if (services.includes(each.serviceType) && !hasRight(each, 'live')) takeBackRequestNotices(db, each);
  }
  for (const serviceType of services) {
    db.coachRelationships.insert({
      id: randomUUID(),
      requestId,
      serviceType,
      statusSince: request.createdAt,
      stuck: false,
      ...request,
    });
  }
  keepAccess(db, memberId, request.professionalId);
};

/** The only way in which a relationship changes: what the professional sees and what the inbox says go with its status. */
export const changeRelationship = (
  db: Db,
  relationship: StoredRelationship,
  changes: Partial<StoredRelationship>,
) =>
  db.transaction(() => {
    const { memberId, professionalId, id } = relationship;
    db.coachRelationships.update({ memberId, id }, changes);
    keepAccess(db, memberId, professionalId);
    // Whoever has only opened the checkout is still to pay.
    if (changes.status && changes.status !== 'awaiting_payment') takeBackRequestNotices(db, relationship);
  });

/** As the app knows them, newest first. */
export const relationshipsOf = (db: Db, memberId: string): CoachingRelationship[] =>
  db.coachRelationships
    .list({ memberId })
    .reverse()
    .flatMap((stored) => {
      const { status, professionalId, offeringId } = stored;
      const professional = professionalById.get(professionalId);
      const offering = offeringById.get(offeringId ?? '');
      if (status === 'cancelled' || !professional) return [];
      // Pages say of these that they came to nothing, and that nothing was charged.
      const isOver = status === 'declined' || status === 'expired';
      if (isOver && (hasLedToCoaching(db, stored) || wasPaidFor(db, stored))) return [];
      return {
        relationshipId: stored.id,
        professionalId,
        professionalFullName: professional.fullName,
        serviceType: stored.serviceType,
        status,
        stuck: stored.stuck,
        paymentId: stored.paymentId,
        offeringId,
        serviceName: offering ? nameOf(offering) : null,
        preferredDate: stored.preferredDate,
        note: stored.note,
        createdAt: stored.createdAt,
        acceptedAt: stored.acceptedAt,
        replyBy: status === 'requested' || status === 'offered' ? replyByOf(stored) : null,
        payBy: stored.payBy,
        feeMissing: isFeeMissing(stored),
      };
    });
