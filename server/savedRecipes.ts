import { area } from './frame/area';

export const savedRecipes = area('/saved-recipes', ({ notBuilt }) => {
  notBuilt('GET', '/');
  notBuilt('POST', '/');
  notBuilt('DELETE', '/:recipeId');
});
