import type { CheckoutResult, PaymentOrder } from '../../../../api/coaching/payments';
import { trimmedOrNull } from '../../../../lib/trimmedOrNull';

export type CheckoutMessage =
  ({ type: 'success' } & CheckoutResult) | { type: 'failed'; reason: string } | { type: 'dismiss' };

/** JSON that can stand in a script. What professionals write could otherwise end it, and go on as part of the payment. */
const inScript = (value: unknown) =>
  JSON.stringify(value).replace(
    /[<\u2028\u2029]/g,
    (letter) => `\\u${letter.charCodeAt(0).toString(16).padStart(4, '0')}`,
  );

type Looks = { background: string; accentText: string };

/** The page that opens the provider's checkout for an order, and tells the app what comes of it. */
export const buildCheckoutHtml = (order: PaymentOrder, colors: Looks, scriptUrl: string) => {
  const options = {
    key: order.keyId,
    amount: order.amountCents,
    currency: order.currency,
    name: order.name,
    description: order.description,
    order_id: order.orderId,
    theme: { color: colors.accentText },
  };
  return `<!doctype html>
<html>
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<style>body { margin: 0; background: ${colors.background}; }</style>
</head>
<body>
<script>
const tell = (message) => window.ReactNativeWebView.postMessage(JSON.stringify(message));
const giveUp = () => { tell({ type: 'failed', reason: null }); tell({ type: 'dismiss' }); };
const begin = () => {
  const checkout = new window.Razorpay({
    ...${inScript(options)},
    handler: (response) => tell({
      type: 'success',
      razorpayOrderId: response.razorpay_order_id,
      razorpayPaymentId: response.razorpay_payment_id,
      razorpaySignature: response.razorpay_signature,
    }),
    modal: { ondismiss: () => tell({ type: 'dismiss' }) },
  });
  checkout.on('payment.failed', (event) => tell({
    type: 'failed',
    reason: event && event.error ? event.error.description : null,
  }));
  checkout.open();
};
</script>
<script src="${scriptUrl}" onload="begin()" onerror="giveUp()"></script>
</body>
</html>`;
};

/** What the page says; whatever can't be understood ends the checkout. */
export const readCheckoutMessage = (text: string): CheckoutMessage => {
  let said: Record<string, unknown>;
  try {
    said = Object(JSON.parse(text));
  } catch {
    return { type: 'dismiss' };
  }
  if (said.type === 'failed') return { type: 'failed', reason: trimmedOrNull(said.reason) ?? '' };
  if (said.type !== 'success') return { type: 'dismiss' };
  return {
    type: 'success',
    razorpayOrderId: trimmedOrNull(said.razorpayOrderId) ?? '',
    razorpayPaymentId: trimmedOrNull(said.razorpayPaymentId) ?? '',
    razorpaySignature: trimmedOrNull(said.razorpaySignature) ?? '',
  };
};
