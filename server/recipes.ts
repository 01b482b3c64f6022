import { area } from './frame/area';

export const recipes = area('/recipes', ({ notBuilt }) => {
  notBuilt('GET', '/');
  notBuilt('GET', '/:recipeId');
  notBuilt('GET', '/:recipeId/rating');
  notBuilt('PUT', '/:recipeId/rating');
  notBuilt('DELETE', '/:recipeId/rating');
});
