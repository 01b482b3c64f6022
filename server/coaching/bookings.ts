import { area } from '../frame/area';

export const bookings = area('/coaching/bookings', ({ notBuilt }) => {
  notBuilt('GET', '/');
  notBuilt('POST', '/');
  notBuilt('POST', '/with-credit');
  notBuilt('GET', '/:bookingId/summary');
  notBuilt('POST', '/:bookingId/reschedule');
  notBuilt('POST', '/:bookingId/cancel');
  notBuilt('POST', '/:bookingId/proposal/accept');
  notBuilt('POST', '/:bookingId/proposal/decline');
  notBuilt('GET', '/:bookingId/rating');
  notBuilt('PUT', '/:bookingId/rating');
});
