import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import type { ProfessionalProfile } from '../../../api/coaching/professionals';
import type { TextKey } from '../../../i18n/translate';
import { useTranslate } from '../../../i18n/useTranslate';
import { firstName } from '../../../lib/firstName';
import type { MoreRoutes } from '../../../navigation/tabRoutes';
import { Button } from '../../../ui/buttons/Button';
import { BodyText } from '../page/BodyText';
import { NoRequest } from '../page/NoRequest';
import { RequestButton } from '../page/RequestButton';
import { SummaryCard } from '../page/SummaryCard';
import type { BookingView } from './bookingChoices';
import { ProfessionalCard } from './ProfessionalCard';

type Blocked = Exclude<BookingView, { kind: 'form' }>;

type BookingBlockedProps = {
  profile: ProfessionalProfile;
  view: Blocked;
  navigation: NativeStackNavigationProp<MoreRoutes>;
};

const TEXTS: Record<
  Exclude<Blocked['kind'], 'unavailable' | 'noRequest'>,
  [title: TextKey, body: TextKey]
> = {
  paid: ['coachBooking.retryBlockTitle', 'coachBooking.retryBlockBody'],
  inProgress: ['coachBooking.bookingPendingTitle', 'ui.coaching.requestStatus.stuckBody'],
  waiting: ['coachBooking.waitingBlockTitle', 'coachBooking.waitingBlockBody'],
  ask: ['coachBooking.requestBlockTitle', 'coachBooking.requestBlockBody'],
};

/** Why there is nothing to book yet, and the way to where there will be. */
export function BookingBlocked({ profile, view, navigation }: BookingBlockedProps) {
  const translate = useTranslate();
  const { id: professionalId, bookingBlock, verifiedServices } = profile;
  const name = firstName(profile.fullName);
  const { relationshipId } = bookingBlock ?? {};
  const viewRequest = relationshipId && (
    <Button
      label={translate('coachBooking.viewRequest')}
      onPress={() => navigation.navigate('RequestStatus', { relationshipId })}
    />
  );
  if (view.kind === 'unavailable') {
    const [serviceType, ...others] = verifiedServices;
    const isFeeMissing = bookingBlock?.reason === 'fee_missing';
    return (
      <>
        <ProfessionalCard profile={profile} />
        <SummaryCard title={translate('ui.coaching.bookingServiceSelection.noServicesTitle', { name })}>
          <BodyText
            text={
              isFeeMissing
                ? translate('coachBooking.feeBlockBody', { name })
                : translate('ui.coaching.bookingServiceSelection.noServicesBody')
            }
          />
        </SummaryCard>
        {isFeeMissing && viewRequest}
        <Button
          variant={isFeeMissing && viewRequest ? 'secondary' : 'primary'}
          label={translate('ui.coaching.coachProfileDetail.compareProfessionals')}
          onPress={() =>
            navigation.navigate('CoachDiscovery', serviceType && !others.length ? { serviceType } : undefined)
          }
        />
        <Button
          variant="secondary"
          label={translate('ui.coaching.coachProfileDetail.askToMatch')}
          onPress={() => navigation.navigate('RequestGuidance')}
        />
      </>
    );
  }
  if (view.kind === 'noRequest') return <NoRequest {...profile} />;
  const [title, body] = TEXTS[view.kind];
  return (
    <>
      <SummaryCard title={translate(title, { name })}>
        <BodyText text={translate(body, { name })} />
      </SummaryCard>
      {(view.kind === 'waiting' || view.kind === 'inProgress') && viewRequest}
      {view.kind === 'ask' && (
        <RequestButton professionalId={professionalId} label={translate('coachBooking.requestBlockAction')} />
      )}
      {view.kind === 'paid' && (
        <Button
          label={translate('coachBooking.retryBlockAction')}
          onPress={() =>
            navigation.replace('BookingServiceSelection', {
              professionalId,
              rebookPaymentId: view.paymentId,
            })
          }
        />
      )}
    </>
  );
}
