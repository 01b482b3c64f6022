import type { CoachingRelationship, CoachingRelationshipStatus } from '../../../api/coaching/relationships';

const BYTES_PER_MB = 1_048_576;

export const MAX_CLIP_SECONDS = 10;

export const mb = (bytes: number) => `${(bytes / BYTES_PER_MB).toFixed(1)} MB`;

const PENDING_RELATIONSHIP_STATUSES: readonly CoachingRelationshipStatus[] = [
  'requested',
  'offered',
  'accepted',
  'awaiting_payment',
  'activating',
  'activation_failed',
  'changing',
];

/** Who would look at a clip: somebody, somebody soon, or nobody. */
export type Reviewer = 'active' | 'pending' | 'none';

export const reviewerOf = (relationships: readonly Pick<CoachingRelationship, 'status'>[]): Reviewer => {
  if (relationships.some(({ status }) => status === 'active')) return 'active';
  return relationships.some(({ status }) => PENDING_RELATIONSHIP_STATUSES.includes(status))
    ? 'pending'
    : 'none';
};
