import type { CoachingRelationship } from '../../../../api/coaching/relationships';
import { lacksSession } from '../../page/lacksSession';

export type StatusView =
  | 'missing'
  | 'problem'
  | 'declined'
  | 'payWindow'
  | 'ended'
  | 'waiting'
  | 'accepted'
  /** Nothing is open about it: coaching has begun, or is over. */
  | 'settled';

type Request = Pick<CoachingRelationship, 'status' | 'stuck' | 'paymentId' | 'acceptedAt'>;

/** What a request has become, as far as the member can do something about it. */
export const statusView = (request: Request | undefined): StatusView => {
  if (!request) return 'missing';
  const { status, acceptedAt } = request;
  if (lacksSession(request)) return 'problem';
  switch (status) {
    case 'declined':
      return 'declined';
    case 'expired':
      return acceptedAt ? 'payWindow' : 'ended';
    case 'requested':
    case 'offered':
      return 'waiting';
    case 'accepted':
    case 'awaiting_payment':
      return 'accepted';
    default:
      return 'settled';
  }
};
