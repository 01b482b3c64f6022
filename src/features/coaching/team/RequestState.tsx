import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import type { CoachingRelationship } from '../../../api/coaching/relationships';
import type { translate as Translate } from '../../../i18n/translate';
import { useTranslate } from '../../../i18n/useTranslate';
import { formatReplyBy } from '../../../lib/coaching/bookingDays';
import { firstName } from '../../../lib/firstName';
import type { MoreRoutes } from '../../../navigation/tabRoutes';
import { Button } from '../../../ui/buttons/Button';
import { Pill, type PillProps } from '../../../ui/cards/Pill';
import { DetailRow } from '../page/DetailRow';
import { lacksSession } from '../page/lacksSession';
import { listedProfileQuery } from './listedProfileQuery';
import { requestSummary } from './relationshipGroups';

const badge = (
  relationship: CoachingRelationship,
  isFree: boolean,
  translate: typeof Translate,
): Required<Pick<PillProps, 'label' | 'tone'>> => {
  const { status, payBy, feeMissing, professionalFullName } = relationship;
  const name = firstName(professionalFullName);
  if (lacksSession(relationship)) {
    return { tone: 'danger', label: translate('ui.coaching.professionalRelationship.bookingDidntFinish') };
  }
  if (feeMissing) return { tone: 'warning', label: translate('coachBooking.feeMissingTitle') };
  if (status === 'accepted') {
    const when = payBy && formatReplyBy(payBy);
    return {
      tone: 'success',
      label: when
        ? translate(`ui.coaching.professionalRelationship.${isFree ? 'acceptedBookBy' : 'acceptedPayBy'}`, {
            name,
            when,
          })
        : translate('ui.coaching.professionalRelationship.acceptedPayToBook', { name }),
    };
  }
  return {
    tone: 'warning',
    label:
      status === 'awaiting_payment'
        ? translate('ui.coaching.professionalRelationship.paymentNotFinished')
        : translate('ui.coaching.professionalRelationship.waitingFor', { name }),
  };
};

/** How a request stands, or a later payment, with the way to what can be done about it. */
export function RequestState(relationship: CoachingRelationship) {
  const translate = useTranslate();
  const { navigate } = useNavigation<NavigationProp<MoreRoutes>>();
  const { relationshipId, professionalId, professionalFullName, offeringId, status } = relationship;
  const { data: profile } = useQuery(listedProfileQuery(professionalId));
  const isFree = profile?.offerings.find(({ id }) => id === offeringId)?.priceCents === 0;
  const { label, tone } = badge(relationship, isFree, translate);
  // What was asked for at first says nothing of a later session.
  const summary = status === 'active' ? '' : requestSummary(relationship);
  return (
    <>
      <Pill dot tone={tone} label={label} />
      {summary ? (
        <DetailRow label={translate('ui.coaching.professionalRelationship.request')} value={summary} />
      ) : null}
      <Button
        size="compact"
        label={translate('ui.coaching.professionalRelationship.viewRequest')}
        accessibilityLabel={translate('ui.coaching.professionalRelationship.requestRowA11y', {
          name: professionalFullName,
          state: label,
        })}
        onPress={() => navigate('RequestStatus', { relationshipId })}
      />
    </>
  );
}
