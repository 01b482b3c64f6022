import { area } from '../frame/area';

export const helpArticles = area('/help', ({ notBuilt }) => {
  notBuilt('GET', '/categories');
  notBuilt('GET', '/articles');
  notBuilt('GET', '/articles/:slug');
  notBuilt('GET', '/grievance-officer');
});
