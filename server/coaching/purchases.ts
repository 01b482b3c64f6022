import { area } from '../frame/area';

export const purchases = area('/checkout/purchases', ({ notBuilt }) => {
  notBuilt('GET', '/');
});
