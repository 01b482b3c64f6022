import type { BookingErrorCode } from '../../../src/api/coaching/bookings';
import type { BookingBlock, ServiceType } from '../../../src/api/coaching/professionals';
import type { Offering, Professional } from '../../content/professionals/professional';
import type { StoredRelationship } from '../../store/coaching';
import type { Db } from '../../store/database';
import { freePlaces } from '../finding/clients';
import { servicesOf } from '../finding/offerings';
import { blocksBetween } from '../messages/blocks';
import { isFeeMissing } from './relationships';
import { hasRight } from './rights';

const isBookable = (relationship: StoredRelationship) =>
  hasRight(relationship, 'book') && !isFeeMissing(relationship);

/** Why a service can't be booked, by the member's latest relationship for it; null when it can. */
const obstacleFor = (own: StoredRelationship[], service: ServiceType): BookingErrorCode | null => {
  const relationship = own.findLast(({ serviceType }) => serviceType === service);
  if (relationship && isBookable(relationship)) return null;
  switch (relationship?.status) {
    case 'requested':
    case 'offered':
      return 'relationship_pending_acceptance';
    case 'accepted':
      return 'fee_not_set';
    case 'activating':
      return 'payment_in_progress';
    case 'activation_failed':
      return 'payment_retry_required';
    case 'declined':
      return 'relationship_declined';
    case 'changing':
    case 'completed':
    case 'ended':
      return 'relationship_completed';
    case 'expired':
      if (relationship.acceptedAt) return 'payment_window_ended';
  }
  return own.some(isBookable) ? 'service_not_accepted' : 'relationship_request_required';
};

/** Whoever is a client already takes no place from anybody. */
export const isFullFor = (db: Db, professional: Professional, own: StoredRelationship[]) =>
  freePlaces(db, professional) <= 0 && !own.some((each) => hasRight(each, 'see'));

/**
 * Who may book what: for the profile, and for every way to a session. `refusal` names what stands in an offering's way, or
 * is null.
 */
export const bookingRules = (db: Db, memberId: string, professional: Professional) => {
  const { id, offerings } = professional;
  const own = db.coachRelationships.list({ memberId, professionalId: id });
  const waiting = own.find(({ paymentId }) => paymentId);
  const isInProgress = waiting && (waiting.stuck || waiting.status === 'activating');

  const refusal = ({ serviceType }: Pick<Offering, 'serviceType'>): BookingErrorCode | null => {
    if (waiting) return isInProgress ? 'payment_in_progress' : 'payment_retry_required';
    const obstacles = servicesOf(serviceType).map((service) => obstacleFor(own, service));
    return obstacles.find((obstacle) => obstacle !== null) ?? null;
  };

  const bookable = offerings.filter((offering) => refusal(offering) === null);

  const block = (): BookingBlock | null => {
    if (isInProgress) return { reason: 'payment_in_progress', relationshipId: waiting.id };
    const { byMe, byThem } = blocksBetween(db, memberId, id);
    if (byMe) return { reason: 'blocked_by_member', relationshipId: waiting?.id };
    if (byThem) return { reason: 'blocked_by_professional' };
    if (waiting) return { reason: 'payment_retry', paymentId: waiting.paymentId };
    if (bookable.length) return null;
    const unpriced = own.find(isFeeMissing);
    if (unpriced) return { reason: 'fee_missing', relationshipId: unpriced.id };
    const unanswered = own.find(({ status }) => status === 'requested' || status === 'offered');
    if (unanswered) return { reason: 'awaiting_coach', relationshipId: unanswered.id };
    return { reason: isFullFor(db, professional, own) ? 'client_list_full' : 'request_needed' };
  };

  return { refusal, bookableOfferingIds: bookable.map((offering) => offering.id), bookingBlock: block() };
};
