import * as v from 'valibot';
import { area } from '../frame/area';
import { text } from '../frame/schemas';
import { recipeById } from './recipeBook';
import { knownRecipe, toListed } from './recipes';
import { MAX_ID_LENGTH } from './schemas';

export const savedRecipes = area('/saved-recipes', ({ get, post, del, member, db, settings }) => {
  get('/', () => ({
    items: db.savedRecipes
      .latestFirst(member().id)
      .flatMap(({ recipeId }) => recipeById(recipeId) ?? [])
      .map((recipe) => toListed(recipe, settings)),
  }));

  post('/', { body: v.object({ recipeId: text(MAX_ID_LENGTH) }) }, ({ body }) => {
    const saved = { memberId: member().id, recipeId: knownRecipe(body.recipeId).id };
    if (!db.savedRecipes.find(saved)) db.savedRecipes.insert(saved);
  });

  del('/:recipeId', ({ params }) => {
    db.savedRecipes.remove({ memberId: member().id, recipeId: params.recipeId });
  });
});
