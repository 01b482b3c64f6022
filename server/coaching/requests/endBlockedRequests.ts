import type { StoredBlock, StoredRelationship } from '../../store/coaching';
import type { Db } from '../../store/database';
import { blocksBetween } from '../messages/blocks';
import { endOffer } from './matching';
import { changeRelationship } from './relationships';
import { hasRight } from './rights';

/** Nobody is asked to pay somebody while one has blocked the other. Gives the requests that have ended. */
export const endBlockedRequests = (
  db: Db,
  { memberId, professionalId }: Omit<StoredBlock, 'blockedBy'>,
  at: Date,
): StoredRelationship[] => {
  const { byMe, byThem } = blocksBetween(db, memberId, professionalId);
  if (!byMe && !byThem) return [];
  const changes = { status: byThem ? 'declined' : 'cancelled', statusSince: at.toISOString() } as const;
  const unpaid = db.coachRelationships
    .list({ memberId, professionalId })
    .filter((each) => hasRight(each, 'cancel'));
  return unpaid.map((each) => {
    changeRelationship(db, each, changes);
    endOffer(db, each, changes);
    return { ...each, ...changes };
  });
};
