import type { Services } from '../../frame/services';
import type { StoredRelationship } from '../../store/coaching';
import { addRequest, payByFrom } from './relationships';

const UNANSWERED: StoredRelationship['status'][] = ['requested', 'offered', 'declined', 'expired'];

type Wanted = Pick<StoredRelationship, 'memberId' | 'professionalId' | 'serviceType' | 'status'> &
  Partial<StoredRelationship>;

/** For tests and the demo: the relationship stands there as of now, in place of the one there was. */
export const setRelationship = ({ db, clock }: Pick<Services, 'db' | 'clock'>, wanted: Wanted) => {
  const { memberId, professionalId, serviceType, status } = wanted;
  const now = clock.now().toISOString();
  const acceptedAt = UNANSWERED.includes(status) ? null : now;
  const payBy = status === 'accepted' || status === 'awaiting_payment' ? payByFrom(now) : null;
  db.transaction(() => {
    db.coachRelationships.remove({ memberId, professionalId, serviceType });
    addRequest(db, [serviceType], { createdAt: now, acceptedAt, payBy, ...wanted });
  });
};
