import { StackActions, useNavigation, useRoute } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useQueryClient } from '@tanstack/react-query';
import { useRef, useState } from 'react';
import {
  bookWithCredit,
  type CoachBooking,
  createBooking,
  fetchCoachBookings,
} from '../../../api/coaching/bookings';
import { retryPaymentActivation } from '../../../api/coaching/payments';
import type { ProfessionalOffering } from '../../../api/coaching/professionals';
import { refreshSessions } from '../../../api/coaching/refreshSessions';
import type { SessionCredit } from '../../../api/coaching/sessionCredits';
import {
  extractErrorMessage,
  isFromEndedSession,
  isOutcomeUnknown,
  sendOrFindResult,
} from '../../../api/http/errors';
import { useTranslate } from '../../../i18n/useTranslate';
import { closePage, replacePage } from '../../../navigation/closePage';
import type { MoreRoutes } from '../../../navigation/tabRoutes';
import { showFailure } from '../../../ui/dialogs/showFailure';
import { showNotice } from '../../../ui/dialogs/showNotice';
import { bookingErrorMessage } from '../page/bookingErrorMessage';
import { useRazorpayPurchase } from './checkout/useRazorpayPurchase';
import { creditErrorMessage } from './creditErrorMessage';

type Session = { service: ProfessionalOffering; scheduledAt: string };

/**
 * The four ways to a session. Each leaves no page with what it has changed, also where it failed: its answer may have been
 * lost.
 */
export const useBookSession = (professionalId: string) => {
  const translate = useTranslate();
  const cache = useQueryClient();
  const navigation = useNavigation<NativeStackNavigationProp<MoreRoutes>>();
  const page = { navigation, route: useRoute() };
  const [isBooking, setIsBooking] = useState(false);
  const refresh = () => refreshSessions(cache);

  const confirm = (booking: CoachBooking) =>
    // Going back to the form would ask for what is settled.
    replacePage(page, StackActions.replace('BookingConfirmation', { booking }));
  const seeCoaching = () => {
    if (navigation.isFocused()) navigation.navigate('ProfessionalRelationship');
  };

  const findBooked = async (scheduledAt: string) =>
    (await fetchCoachBookings()).find(
      (each) =>
        each.professionalId === professionalId &&
        each.scheduledAt === scheduledAt &&
        each.status === 'confirmed',
    );

  /**
   * Where nobody knows whether a session was booked, or paid for: asks, and goes on from there if it was. Each way begins with
   * this: whoever chose another time would have two sessions, pay for both, or pay in place of the credit that is spent.
   */
  const inDoubt = useRef(async () => false);
  const goOnIfBooked = async (scheduledAt: string) => {
    const booking = await findBooked(scheduledAt);
    if (!booking) return false;
    await refresh();
    confirm(booking);
    return true;
  };

  const run = async (
    book: () => Promise<CoachBooking | null | undefined>,
    scheduledAt: string,
    [title, message]: [title: string, message: (error: unknown) => string],
  ) => {
    setIsBooking(true);
    try {
      if (!(await inDoubt.current())) {
        // Where only the answer was lost, there is nothing to tell.
        const booking = await sendOrFindResult(book, () => findBooked(scheduledAt));
        await refresh();
        if (booking) confirm(booking);
        else closePage(page);
      }
    } catch (error) {
      // It would be told to the next member.
      if (isFromEndedSession(error)) return;
      if (isOutcomeUnknown(error)) inDoubt.current = () => goOnIfBooked(scheduledAt);
      showFailure(error, title, message);
      void refresh();
    }
    setIsBooking(false);
  };

  const { purchase, isPurchasing, ...checkout } = useRazorpayPurchase({
    inDoubt,
    onVerified: async ({ booking }) => {
      await refresh();
      if (booking) return confirm(booking);
      showNotice(translate('coachBooking.bookingPendingTitle'), translate('coachBooking.bookingPendingBody'));
      seeCoaching();
    },
    onActivationFailed: (rebookPaymentId, message) => {
      void refresh();
      showNotice(translate('coachBooking.paidNotBookedTitle'), message);
      if (!rebookPaymentId) return seeCoaching();
      replacePage(page, StackActions.replace('BookingServiceSelection', { professionalId, rebookPaymentId }));
    },
    onVerifyFailed: (message) => {
      void refresh();
      showNotice(
        translate('coachBooking.confirmPendingTitle'),
        `${message} ${translate('coachBooking.confirmPendingBody')}`,
      );
      seeCoaching();
    },
    describeOrderError: (error, fallback) => bookingErrorMessage(error, translate, fallback),
    onOrderRefused: () => void refresh(),
    onClosed: () => void refresh(),
  });

  return {
    isBusy: isBooking || isPurchasing,
    checkout: {
      order: checkout.order,
      onSuccess: checkout.onCheckoutSuccess,
      onDismiss: checkout.onCheckoutDismiss,
      onFailed: checkout.onCheckoutFailed,
    },
    rebook: (paymentId: string, scheduledAt: string) =>
      run(async () => (await retryPaymentActivation(paymentId, scheduledAt)).booking, scheduledAt, [
        translate('ui.coaching.bookingServiceSelection.rebookFailedTitle'),
        (error) =>
          extractErrorMessage(error, translate('ui.coaching.bookingServiceSelection.rebookFailedBody')),
      ]),
    bookFree: ({ service, scheduledAt }: Session) =>
      run(() => createBooking({ professionalId, offeringId: service.id, scheduledAt }), scheduledAt, [
        translate('ui.coaching.bookingServiceSelection.confirmFailedTitle'),
        (error) =>
          bookingErrorMessage(
            error,
            translate,
            translate('ui.coaching.bookingServiceSelection.confirmFailedBody'),
          ),
      ]),
    spendCredit: ({ service, scheduledAt }: Session, { id: creditId }: SessionCredit) =>
      run(
        () => bookWithCredit({ professionalId, offeringId: service.id, scheduledAt, creditId }),
        scheduledAt,
        [translate('bookingChanges.checkout.failedTitle'), (error) => creditErrorMessage(error, translate)],
      ),
    pay: ({ service, scheduledAt }: Session, coupon: string) =>
      purchase({
        purpose: 'booking',
        referenceId: service.id,
        scheduledAt,
        ...(coupon.trim() && { couponCode: coupon.trim().toUpperCase() }),
      }),
  };
};
