import { RECIPES } from '../../../content/recipeList';
import type { CatalogueRecipe } from '../../../content/recipes/recipe';
import { suits } from '../../../nutrition/diet';
import { readLine } from '../../../nutrition/estimate/readLine';
import { BOOK, type BookRecipe } from '../../../nutrition/recipeBook';
import type { Asker } from '../../asker';
import { eaterWhoAsks } from './eaterWhoAsks';

const ingredientsOf = new Map(
  Object.entries<CatalogueRecipe>(RECIPES).map(([id, { from }]) => [id, Object.keys(from)]),
);

/** With a dish, what it is mostly made of. */
const foodsNamedIn = (text: string) =>
  readLine(text).foods.flatMap((food) => {
    if (!('named' in food)) return [];
    const { id, dish } = food.named.food;
    return [id, ...Object.keys(dish?.from ?? {}).slice(0, 1)];
  });

/** Who writes one of these may name a food because they don't want it. */
const TURNS_DOWN =
  /\b(?:no|not|dont|don['’]t|never|without|others?|else|instead|except|tired|bored|hate|less|stop|skip|again|nahi|nahin|nhi|mat|aur|alawa|jagah|bore|badle)\b/i;

/** `named` counts the foods in it that a question names. */
export type SuitedRecipe = BookRecipe & { named: number };

const proteinShare = ({ proteinG, calories }: BookRecipe) => proteinG / calories;

/** What the member eats and tolerates: first what has the foods that they name, then what has most protein for its calories. */
export const suitedRecipes = (asker: Asker): SuitedRecipe[] => {
  const { text } = asker.question;
  const eater = eaterWhoAsks(asker);
  const foods = foodsNamedIn(text);
  return BOOK.filter((recipe) => suits(recipe, eater))
    .map((recipe) => ({
      ...recipe,
      named: foods.filter((food) => ingredientsOf.get(recipe.id)?.includes(food)).length,
    }))
    .filter(({ named }) => !named || !TURNS_DOWN.test(text))
    .toSorted((one, other) => other.named - one.named || proteinShare(other) - proteinShare(one));
};
