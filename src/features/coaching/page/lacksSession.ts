import type { CoachingRelationship } from '../../../api/coaching/relationships';

/** Whether the member has paid and still has no session, and the request's own page tells how to get one. */
export const lacksSession = ({
  status,
  stuck,
  paymentId,
}: Pick<CoachingRelationship, 'status' | 'stuck' | 'paymentId'>) =>
  stuck || status === 'activation_failed' || (status === 'active' && Boolean(paymentId));
