import type { CoachingRelationship, CoachingRelationshipStatus } from '../../../api/coaching/relationships';

const OVER: CoachingRelationshipStatus[] = ['declined', 'expired', 'completed', 'ended'];

export const isLive = ({ status }: Pick<CoachingRelationship, 'status'>) => !OVER.includes(status);
