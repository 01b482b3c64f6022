import type { ProfessionalProfile } from '../../../api/coaching/professionals';

/** Whether one has blocked the other, so that every request would be refused. */
export const isBehindBlock = ({ bookingBlock }: Pick<ProfessionalProfile, 'bookingBlock'>) =>
  bookingBlock?.reason === 'blocked_by_member' || bookingBlock?.reason === 'blocked_by_professional';
