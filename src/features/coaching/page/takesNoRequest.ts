import type { BookingBlock, ProfessionalProfile } from '../../../api/coaching/professionals';

const REASONS: BookingBlock['reason'][] = [
  'blocked_by_member',
  'blocked_by_professional',
  'client_list_full',
];

/** Whether a form would be refused at its end, whatever the member asks this professional for. */
export const takesNoRequest = ({ bookingBlock }: Pick<ProfessionalProfile, 'bookingBlock'>) =>
  bookingBlock != null && REASONS.includes(bookingBlock.reason);
