import { area } from '../frame/area';

export const learnArticles = area('/learn/articles', ({ notBuilt }) => {
  notBuilt('GET', '/');
  notBuilt('GET', '/:slug');
});
