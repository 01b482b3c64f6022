import { useNavigation } from '@react-navigation/native';
import { type RefObject, useState } from 'react';
import {
  type CheckoutResult,
  createRazorpayOrder,
  fetchPaymentStatus,
  type PaidBooking,
  type PaymentOrder,
  type PaymentOrderRequest,
  retryPaymentActivation,
  verifyRazorpayPayment,
} from '../../../../api/coaching/payments';
import {
  extractErrorCode,
  extractErrorDetails,
  extractErrorMessage,
  extractErrorStatus,
  isFromEndedSession,
  isRefusal,
} from '../../../../api/http/errors';
import { useTranslate } from '../../../../i18n/useTranslate';
import { trimmedOrNull } from '../../../../lib/trimmedOrNull';
import { showFailure } from '../../../../ui/dialogs/showFailure';
import { showNotice } from '../../../../ui/dialogs/showNotice';

type PurchaseCallbacks = {
  /** Asked before anybody pays, and replaced by what this purchase leaves open. */
  inDoubt: RefObject<() => Promise<boolean>>;
  onVerified: (answer: PaidBooking) => Promise<void>;
  /** Paid, and not booked. Without a payment id there is no time to pick: the money goes back. */
  onActivationFailed: (paymentId: string | undefined, message: string) => void;
  /** Nobody knows yet. */
  onVerifyFailed: (message: string) => void;
  describeOrderError: (error: unknown, fallback: string) => string;
  onOrderRefused: () => void;
  onClosed: () => void;
};

/** Also by another app, or with the answer lost. The server knows no payment that isn't paid. */
const isPaid = (paymentId: string) =>
  fetchPaymentStatus(paymentId).then(
    () => true,
    (error) => {
      if (extractErrorStatus(error) === 404) return false;
      throw error;
    },
  );

/** One purchase: the order, the checkout that `order` opens, and what the server says of the payment. */
export const useRazorpayPurchase = (callbacks: PurchaseCallbacks) => {
  const translate = useTranslate();
  const navigation = useNavigation();
  const [order, setOrder] = useState<PaymentOrder | null>(null);
  const [running, setRunning] = useState<'ordering' | 'verifying' | null>(null);

  /** Asks what has become of the money, and goes on from there. */
  const goOn = async (ask: () => Promise<PaidBooking>): Promise<true> => {
    callbacks.inDoubt.current = async () => false;
    try {
      await callbacks.onVerified(await ask());
    } catch (error) {
      if (isFromEndedSession(error)) return true;
      if (extractErrorCode(error) === 'entitlement_activation_failed') {
        callbacks.onActivationFailed(
          trimmedOrNull(extractErrorDetails(error)?.paymentId) ?? undefined,
          extractErrorMessage(error, translate('ui.lib.useRazorpayPurchase.activationFailed')),
        );
      } else {
        // The phone may have had no network to ask, or none to renew its session: the money is gone all the same.
        const isAnswered = isRefusal(error) && extractErrorStatus(error) !== 401;
        if (!isAnswered) callbacks.inDoubt.current = () => goOn(ask);
        const fallback = translate('ui.lib.useRazorpayPurchase.couldNotConfirm');
        // "Try again" would be heard as "pay again".
        callbacks.onVerifyFailed(isAnswered ? extractErrorMessage(error, fallback) : fallback);
      }
    }
    return true;
  };

  const purchase = async (request: PaymentOrderRequest) => {
    setRunning('ordering');
    try {
      if (!(await callbacks.inDoubt.current())) {
        const made = await createRazorpayOrder(request);
        // The checkout covers every page: whoever has moved on isn't asked to pay there.
        if (navigation.isFocused()) setOrder(made);
      }
    } catch (error) {
      // It would be told to the next member.
      if (isFromEndedSession(error)) return;
      const fallback = translate('ui.lib.useRazorpayPurchase.checkConnection');
      showFailure(error, translate('ui.lib.useRazorpayPurchase.checkoutStartFailedTitle'), () =>
        callbacks.describeOrderError(error, fallback),
      );
      callbacks.onOrderRefused();
    }
    setRunning(null);
  };

  const onCheckoutSuccess = async (result: CheckoutResult) => {
    setOrder(null);
    setRunning('verifying');
    await goOn(() => verifyRazorpayPayment(result));
    setRunning(null);
  };

  const close = async (tellFailure?: () => void) => {
    if (!order) return;
    const { paymentId } = order;
    const goOnIfPaid = async () => (await isPaid(paymentId)) && goOn(() => retryPaymentActivation(paymentId));
    // Whoever has closed a checkout may still pay.
    callbacks.inDoubt.current = goOnIfPaid;
    setOrder(null);
    setRunning('verifying');
    try {
      if (!(await goOnIfPaid())) {
        callbacks.onClosed();
        tellFailure?.();
      }
    } catch (error) {
      if (isFromEndedSession(error)) return;
      if (tellFailure) callbacks.onVerifyFailed(translate('ui.lib.useRazorpayPurchase.couldNotConfirm'));
    }
    setRunning(null);
  };

  return {
    order,
    purchase,
    isPurchasing: running !== null,
    onCheckoutSuccess,
    onCheckoutDismiss: () => void close(),
    onCheckoutFailed: (reason?: string) =>
      void close(() =>
        showNotice(
          translate('ui.lib.useRazorpayPurchase.declinedTitle'),
          reason ?? translate('ui.lib.useRazorpayPurchase.declinedBody'),
        ),
      ),
  };
};
