import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import {
  type CheckoutResult,
  createRazorpayOrder,
  type PaidBooking,
  type PaymentOrder,
  type PaymentOrderRequest,
  verifyRazorpayPayment,
} from '../../../../api/coaching/payments';
import {
  extractErrorCode,
  extractErrorDetails,
  extractErrorMessage,
  isOutlived,
  mayBeDone,
  untilKnown,
} from '../../../../api/http/errors';
import { useTranslate } from '../../../../i18n/useTranslate';
import { textOf } from '../../../../lib/textOf';
import { showFailure } from '../../../../ui/dialogs/showFailure';
import { showNotice } from '../../../../ui/dialogs/showNotice';

type PurchaseCallbacks = {
  onVerified: (answer: PaidBooking) => Promise<void>;
  /** Paid, and not booked. Without a payment id there is no time to pick: the money goes back. */
  onActivationFailed: (paymentId: string | undefined, message: string) => void;
  /** Nobody knows yet; the id is the provider's. */
  onVerifyFailed: (razorpayPaymentId: string, message: string) => void;
  describeOrderError: (error: unknown, fallback: string) => string;
  onOrderRefused: () => void;
  /** The checkout was closed. Another app may have paid all the same. */
  onClosed: () => void;
};

/** One purchase: the order, the checkout that `order` opens, and what the server says of the payment. */
export const useRazorpayPurchase = (callbacks: PurchaseCallbacks) => {
  const translate = useTranslate();
  const navigation = useNavigation();
  const [order, setOrder] = useState<PaymentOrder | null>(null);
  const [running, setRunning] = useState<'ordering' | 'verifying' | null>(null);

  const purchase = async (request: PaymentOrderRequest) => {
    setRunning('ordering');
    try {
      const made = await untilKnown(() => createRazorpayOrder(request));
      // The checkout covers every page: whoever has moved on isn't asked to pay there.
      if (navigation.isFocused()) setOrder(made);
    } catch (error) {
      // It would be told to the next member.
      if (isOutlived(error)) return;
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
    try {
      await callbacks.onVerified(await verifyRazorpayPayment(result));
    } catch (error) {
      if (isOutlived(error)) return;
      if (extractErrorCode(error) === 'entitlement_activation_failed') {
        callbacks.onActivationFailed(
          textOf(extractErrorDetails(error)?.paymentId) ?? undefined,
          extractErrorMessage(error, translate('ui.lib.useRazorpayPurchase.activationFailed')),
        );
      } else {
        const fallback = translate('ui.lib.useRazorpayPurchase.couldNotConfirm');
        // "Try again" would be heard as "pay again".
        const message = mayBeDone(error) ? fallback : extractErrorMessage(error, fallback);
        callbacks.onVerifyFailed(result.razorpayPaymentId, message);
      }
    }
    setRunning(null);
  };

  const close = () => {
    setOrder(null);
    callbacks.onClosed();
  };

  return {
    order,
    purchase,
    isPurchasing: running !== null,
    onCheckoutSuccess,
    onCheckoutDismiss: close,
    onCheckoutFailed: (reason?: string) => {
      close();
      showNotice(
        translate('ui.lib.useRazorpayPurchase.declinedTitle'),
        reason ?? translate('ui.lib.useRazorpayPurchase.declinedBody'),
      );
    },
  };
};
