import { buildCheckoutHtml, type CheckoutMessage, readCheckoutMessage } from './checkoutPage';
import { externalPaymentUrl } from './externalPaymentUrl';

test('what a professional has written can neither end the script nor go on as part of the payment', () => {
  const order = {
    orderId: 'o1',
    keyId: 'k1',
    amountCents: 82_600,
    currency: 'INR',
    name: 'Quvera',
    description: '</script><script>steal()</script>\u2028',
    paymentId: 'p1',
  };
  const html = buildCheckoutHtml(order, { background: '#fff', accentText: '#123456' }, '/checkout.js');
  expect(html).not.toContain('<script>steal');
  expect(html).not.toContain('\u2028');
  const [, options] = /\.\.\.(\{.*\}),/.exec(html)!;
  expect(JSON.parse(options!)).toMatchObject({
    order_id: 'o1',
    amount: 82_600,
    description: order.description,
  });
});

test.each<[string, CheckoutMessage]>([
  [
    '{"type":"success","razorpayOrderId":"o","razorpayPaymentId":"p","razorpaySignature":"s"}',
    { type: 'success', razorpayOrderId: 'o', razorpayPaymentId: 'p', razorpaySignature: 's' },
  ],
  ['{"type":"failed","reason":"No money"}', { type: 'failed', reason: 'No money' }],
  ['{"type":"failed","reason":null}', { type: 'failed', reason: '' }],
  ['{"type":"dismiss"}', { type: 'dismiss' }],
  ['{"type":"resize"}', { type: 'dismiss' }],
  ['null', { type: 'dismiss' }],
  ['[object Object]', { type: 'dismiss' }],
])('the page says %s', (text, message) => expect(readCheckoutMessage(text)).toEqual(message));

test.each([
  ['https://bank.example/confirm', null],
  ['HTTP://bank.example', null],
  ['about:blank', null],
  ['javascript:void(0)', null],
  ['/relative', null],
  ['tel:1800', 'tel:1800'],
  ['upi://pay?pa=shop', 'upi://pay?pa=shop'],
  ['intent://pay?pa=shop#Intent;scheme=upi;package=in.bank;end', 'upi://pay?pa=shop'],
  ['intent://pay?pa=shop#Intent;package=in.bank;end', null],
])('the link %s is opened elsewhere as %s', (url, elsewhere) =>
  expect(externalPaymentUrl(url)).toBe(elsewhere),
);
