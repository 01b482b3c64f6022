import * as v from 'valibot';
import type { Recipe, RecipeRating } from '../../src/api/nutrition/recipes';
import { area } from '../frame/area';
import { notFound } from '../frame/httpErrors';
import { integerFrom } from '../frame/schemas';
import type { Settings } from '../frame/settings';
import { type Eater, eaterOf, isSafeFor, suitsEater } from './diet';
import { type BookRecipe, RECIPE_BOOK, recipeById } from './recipeBook';

export const knownRecipe = (id: string) => {
  const recipe = recipeById(id);
  if (!recipe) throw notFound("We couldn't find that recipe.");
  return recipe;
};

/** As lists have it, without what only a cook needs. */
export const toListed = (recipe: BookRecipe, { publicUrl }: Settings): Recipe => {
  const { id, name, mealType, calories, proteinG, carbsG, fatG, prepTimeMinutes, tags } = recipe;
  const imageUrl = `${publicUrl}/pictures/recipes/${id}.webp`;
  return {
    id,
    name,
    mealType,
    calories,
    proteinG,
    carbsG,
    fatG,
    prepTimeMinutes,
    tags,
    imageUrl,
    video: null,
  };
};

const rating = v.pipe(
  integerFrom(1, 4),
  v.transform((level) => level as RecipeRating),
);

/** Never with what the member is allergic to. What they don't eat comes last: they may cook for others. */
const recipesFor = (eater: Eater) => {
  const safe = RECIPE_BOOK.filter((recipe) => isSafeFor(recipe, eater));
  const [eaten, others] = [true, false].map((isEaten) =>
    safe.filter((recipe) => suitsEater(recipe, eater) === isEaten),
  );
  return [...eaten!, ...others!];
};

export const recipes = area('/recipes', ({ get, put, del, member, db, settings }) => {
  get('/', () => ({
    items: recipesFor(eaterOf(db, member().id)).map((recipe) => toListed(recipe, settings)),
  }));

  get('/:recipeId', ({ params }): Recipe => {
    const recipe = knownRecipe(params.recipeId);
    const { ingredients, instructions, allergens } = recipe;
    return { ...toListed(recipe, settings), ingredients, instructions, allergens: [...allergens] };
  });

  const own = (recipeId: string) => ({ memberId: member().id, recipeId: knownRecipe(recipeId).id });

  get('/:recipeId/rating', ({ params }) => ({
    rating: db.recipeRatings.find(own(params.recipeId))?.rating ?? null,
  }));

  put('/:recipeId/rating', { body: v.object({ rating }) }, ({ params, body }) => {
    const rated = own(params.recipeId);
    db.transaction(() => {
      db.recipeRatings.remove(rated);
      db.recipeRatings.insert({ ...rated, ...body });
    });
    return body;
  });

  del('/:recipeId/rating', ({ params }) => {
    db.recipeRatings.remove(own(params.recipeId));
    return { rating: null };
  });
});
