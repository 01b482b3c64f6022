import { area } from '../frame/area';

export const recommendations = area('/recommendations', ({ notBuilt }) => {
  notBuilt('GET', '/current');
  notBuilt('POST', '/generate');
  notBuilt('POST', '/:recommendationId/decide');
});
