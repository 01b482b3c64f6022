import type { ProfessionalProfile } from '../../../../api/coaching/professionals';
import type {
  CoachingRelationship,
  CoachingRelationshipStatus,
} from '../../../../api/coaching/relationships';
import { preferredDayForBooking } from '../../../../lib/coaching/bookingDays';
import type { CoachRouteParams } from '../../../../navigation/tabRoutes';
import { isLive } from '../../page/isLive';
import { lacksSession } from '../../page/lacksSession';

const RANKS: CoachingRelationshipStatus[] = [
  'active',
  'accepted',
  'awaiting_payment',
  'activating',
  'requested',
];

const rankOf = ({ status }: CoachingRelationship) => {
  const rank = RANKS.indexOf(status);
  return rank === -1 ? RANKS.length : rank;
};

/** Of a member's relationships with one professional, the one that has come furthest. */
export const governingRelationship = (
  relationships: readonly CoachingRelationship[] | undefined,
  professionalId: string,
): CoachingRelationship | undefined =>
  relationships
    ?.filter((each) => each.professionalId === professionalId && isLive(each))
    .sort((one, other) => rankOf(one) - rankOf(other))[0];

type Step<Route extends keyof CoachRouteParams> = {
  label:
    | 'ui.coaching.coachProfileDetail.askToMatch'
    | 'coaching.profile.requestGuidance'
    | 'coaching.team.bookSession'
    | 'coaching.relationship.continueToPayment'
    | 'ui.coaching.requestStatus.pickTime'
    | 'coaching.profile.requestPending'
    | 'coaching.profile.viewStatus';
  route: Route;
  params: CoachRouteParams[Route];
  disabled?: boolean;
};
type AnyStep = {
  [Route in keyof CoachRouteParams]: Step<Route>;
}[keyof CoachRouteParams];

/** The one thing that a profile offers to do next. */
export const nextStep = (
  { id: professionalId, offerings }: Pick<ProfessionalProfile, 'id' | 'offerings'>,
  relationship: CoachingRelationship | undefined,
): AnyStep => {
  if (!relationship) {
    return offerings.length
      ? { label: 'coaching.profile.requestGuidance', route: 'RequestCoach', params: { professionalId } }
      : { label: 'ui.coaching.coachProfileDetail.askToMatch', route: 'RequestGuidance', params: undefined };
  }
  const { status, relationshipId, offeringId, preferredDate: wish } = relationship;
  if (lacksSession(relationship)) {
    return { label: 'coaching.profile.viewStatus', route: 'RequestStatus', params: { relationshipId } };
  }
  switch (status) {
    case 'active':
      return {
        label: 'coaching.team.bookSession',
        route: 'BookingServiceSelection',
        params: { professionalId },
        disabled: !offerings.length,
      };
    case 'accepted':
    case 'awaiting_payment': {
      const preferredDate = preferredDayForBooking(wish);
      const isFree = offerings.some(({ id, priceCents }) => id === offeringId && priceCents === 0);
      return {
        label: isFree ? 'ui.coaching.requestStatus.pickTime' : 'coaching.relationship.continueToPayment',
        route: 'BookingServiceSelection',
        params: {
          professionalId,
          ...(offeringId && { offeringId }),
          ...(preferredDate && { preferredDate }),
        },
      };
    }
    case 'requested':
      return { label: 'coaching.profile.requestPending', route: 'RequestStatus', params: { relationshipId } };
    default:
      return { label: 'coaching.profile.viewStatus', route: 'ProfessionalRelationship', params: undefined };
  }
};
