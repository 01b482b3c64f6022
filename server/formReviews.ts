import { area } from './frame/area';

export const formReviews = area('/form-analysis', ({ notBuilt }) => {
  notBuilt('GET', '/');
  notBuilt('POST', '/');
});
