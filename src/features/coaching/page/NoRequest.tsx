import { type NavigationProp, useNavigation } from '@react-navigation/native';
import type { ProfessionalProfile } from '../../../api/coaching/professionals';
import { useTranslate } from '../../../i18n/useTranslate';
import { firstName } from '../../../lib/firstName';
import type { MoreRoutes } from '../../../navigation/tabRoutes';
import { Button } from '../../../ui/buttons/Button';
import { BodyText } from './BodyText';
import { SummaryCard } from './SummaryCard';
import { useBlock } from './useBlock';
import { useFindProfessional } from './useFindProfessional';

/** In place of a form that would be refused at its end. */
export function NoRequest({ id, fullName, bookingBlock }: ProfessionalProfile) {
  const translate = useTranslate();
  const findProfessional = useFindProfessional();
  const { mutate: block, isPending } = useBlock(id);
  const { navigate } = useNavigation<NavigationProp<MoreRoutes>>();
  const { reason, relationshipId } = bookingBlock ?? {};
  const isByMember = reason === 'blocked_by_member';
  const name = firstName(fullName);
  return (
    <>
      {reason === 'client_list_full' ? (
        <SummaryCard title={translate('ui.coaching.coachProfileDetail.clientListFull')}>
          <BodyText text={translate('ui.coaching.requestStatus.declinedNextStep')} />
        </SummaryCard>
      ) : (
        <SummaryCard>
          <BodyText
            text={
              isByMember
                ? translate('coachBooking.blockedByMember', { name })
                : translate('coachBooking.blockedByProfessional', { name })
            }
          />
          {relationshipId && <BodyText text={translate('ui.coaching.requestStatus.changeForRefund')} />}
        </SummaryCard>
      )}
      {isByMember && (
        <Button
          label={translate('ui.coaching.messageThread.unblock')}
          loading={isPending}
          onPress={() => block(false)}
        />
      )}
      {relationshipId ? (
        <Button
          variant="secondary"
          label={translate('coachBooking.viewRequest')}
          onPress={() => navigate('RequestStatus', { relationshipId })}
        />
      ) : (
        <Button
          variant={isByMember ? 'secondary' : 'primary'}
          label={translate('coaching.team.findCoach')}
          onPress={() => findProfessional()}
        />
      )}
    </>
  );
}
