import type { CoachingRelationship } from '../../../api/coaching/relationships';
import type { translate as Translate } from '../../../i18n/translate';
import { serviceTypeLabel } from '../../../lib/account/optionLabels';
import { firstName } from '../../../lib/firstName';
import type { CoachRouteParams } from '../../../navigation/tabRoutes';

type LinkTo<Route extends keyof CoachRouteParams> = {
  label: string;
  route: Route;
  params?: CoachRouteParams[Route];
};
type TeamLink = { [Route in keyof CoachRouteParams]: LinkTo<Route> }[keyof CoachRouteParams];

/** The ways on for a member who has, or had, to do with professionals. A request that isn't paid for is cancelled instead. */
export const teamLinks = (
  relationships: readonly CoachingRelationship[],
  translate: typeof Translate,
): TeamLink[] => [
  ...relationships
    .filter(({ status }) => status === 'active' || status === 'activation_failed')
    .map(
      ({ relationshipId, professionalFullName, serviceType }): TeamLink => ({
        label: translate('ui.coaching.professionalRelationship.changeProfessional', {
          service: serviceTypeLabel(serviceType),
          name: firstName(professionalFullName),
        }),
        route: 'ChangeProfessional',
        params: { relationshipId, professionalFullName, serviceType },
      }),
    ),
  { label: translate('ui.coaching.myProfessionalTeam.sessions'), route: 'CoachSessions' },
  { label: translate('coaching.messages.title'), route: 'Conversations' },
  { label: translate('coaching.team.title'), route: 'MyProfessionalTeam' },
];
