import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useQuery } from '@tanstack/react-query';
import { paymentQuery } from '../../../api/coaching/payments';
import { professionalQuery } from '../../../api/coaching/professionals';
import { useTranslate } from '../../../i18n/useTranslate';
import type { CoachRouteParams, MoreRoutes } from '../../../navigation/tabRoutes';
import { ErrorState } from '../../../ui/screen/ErrorState';
import { PageSpinner } from '../../../ui/screen/PageSpinner';
import { ScreenContainer } from '../../../ui/screen/ScreenContainer';
import { BookingBlocked } from './BookingBlocked';
import { BookingForm } from './BookingForm';
import { bookingView } from './bookingChoices';
import { RazorpayCheckoutModal } from './checkout/RazorpayCheckoutModal';
import { useBookSession } from './useBookSession';

type Props = NativeStackScreenProps<MoreRoutes, 'BookingServiceSelection'>;

/** Where a member books a session, or picks another time for one that is paid already. */
export function BookingServiceSelectionScreen({ navigation, route }: Props) {
  const translate = useTranslate();
  return (
    <ScreenContainer title={translate('coaching.booking.selectTitle')} onBack={navigation.goBack}>
      <Booking {...route.params} navigation={navigation} />
    </ScreenContainer>
  );
}

function Booking({
  navigation,
  ...params
}: CoachRouteParams['BookingServiceSelection'] & Pick<Props, 'navigation'>) {
  const { professionalId, rebookPaymentId } = params;
  const isRebooking = rebookPaymentId !== undefined;
  const profile = useQuery(professionalQuery(professionalId));
  const payment = useQuery({ ...paymentQuery(rebookPaymentId ?? ''), enabled: isRebooking });
  const { checkout, ...session } = useBookSession(professionalId);
  // Once it is there, a failure to ask anew costs nobody what they have chosen: the server looks again in the end.
  const failed = [profile, payment].find(({ isLoadingError }) => isLoadingError);
  const view = profile.data && bookingView(profile.data, isRebooking);
  return (
    <>
      {failed && <ErrorState onRetry={failed.refetch} />}
      {!failed && !view && <PageSpinner belowHeader />}
      {!failed && profile.data && view?.kind === 'form' && (
        <BookingForm profile={profile.data} paidFor={payment.data} session={session} {...params} />
      )}
      {!failed && profile.data && view && view.kind !== 'form' && (
        <BookingBlocked profile={profile.data} view={view} navigation={navigation} />
      )}
      {/* Whatever becomes of the form while somebody pays: back from the app that pays, the page asks anew. */}
      <RazorpayCheckoutModal {...checkout} />
    </>
  );
}
