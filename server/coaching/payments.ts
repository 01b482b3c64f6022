import { area } from '../frame/area';

export const payments = area('/payments', ({ notBuilt }) => {
  notBuilt('GET', '/config');
  notBuilt('POST', '/razorpay/orders');
  notBuilt('POST', '/razorpay/verify');
  notBuilt('GET', '/:paymentId');
  notBuilt('POST', '/:paymentId/retry-activation');
});
