import type { StoredStatus } from '../../store/coaching';

/**
 * `live`: asking again makes nothing new. `see`: the professional reaches what the member shares, and may manage their
 * plan. The others are what the member may do.
 */
type Right = 'live' | 'cancel' | 'write' | 'book' | 'change' | 'see';

const RIGHTS: Record<StoredStatus, Right[]> = {
  requested: ['live', 'cancel'],
  offered: ['live', 'cancel'],
  accepted: ['live', 'cancel', 'write', 'book', 'change'],
  awaiting_payment: ['live', 'cancel', 'write', 'book', 'change'],
  // Money has changed hands: only a session or a refund ends these.
  activating: ['live', 'write'],
  activation_failed: ['live', 'write', 'change'],
  active: ['live', 'write', 'book', 'change', 'see'],
  changing: ['live', 'write'],
  declined: [],
  expired: [],
  completed: [],
  ended: [],
  cancelled: [],
};

export const hasRight = ({ status }: { status: StoredStatus }, right: Right) =>
  RIGHTS[status].includes(right);
