import { fruit } from '../../content/foods/ingredients/fruit';
import { grains } from '../../content/foods/ingredients/grains';
import { pulses } from '../../content/foods/ingredients/pulses';
import { vegetables } from '../../content/foods/ingredients/vegetables';
import type { IngredientId } from '../../content/ingredientList';
import { RECIPES } from '../../content/recipeList';
import type { CatalogueRecipe } from '../../content/recipes/recipe';
import { nutritionOf, partsOf } from '../composition';
import { type BookRecipe, RECIPE_BOOK } from '../recipeBook';

/** A recipe as a dietitian looks at it who puts days together. */
export type Dish = Pick<CatalogueRecipe, 'serving' | 'isStaple' | 'isFromElsewhere'> & {
  recipe: BookRecipe;
  /** What one remembers of it, such as paneer or spinach. */
  foods: string[];
  /** Dal and beans, but for soya. */
  isPulse: boolean;
  /** The rice or flour of which it has most. */
  grain: IngredientId | undefined;
  fruitG: number;
  /** Without potatoes, and what only seasons. */
  vegetablesG: number;
  hasGreens: boolean;
  /** What raises the blood sugar. */
  starchAndSugarG: number;
};

/** People who had one of them for lunch don't look forward to the other for dinner. */
const ALIKE: Partial<Record<IngredientId, string>> = {
  blackChana: 'chickpeas',
  besan: 'roasted chana',
  sattu: 'roasted chana',
  roastedChana: 'roasted chana',
  moongDal: 'moong',
  wholeMoong: 'moong',
  sprouts: 'moong',
  soyaChunks: 'soya',
  tofu: 'soya',
  soyMilk: 'soya',
  chickenBreast: 'chicken',
  greekYogurt: 'curd',
  peanutButter: 'peanuts',
  fullCreamMilk: 'milk',
};

const IN_MOST_DISHES: IngredientId[] = ['tomato', 'onion'];
const NOT_VEGETABLES: IngredientId[] = ['potato', 'sweetPotato', 'tapioca', 'yam', 'colocasia'];
const GREENS: IngredientId[] = ['spinach', 'methi', 'sarsonLeaves', 'leafyGreens'];
const SEASONING_G = 15;
const GREENS_G = 40;
const MUCH_OF_PROTEIN = 0.25;
const MUCH_OF_WEIGHT = 0.2;

const dishOf = (recipe: BookRecipe): Dish => {
  const { from, serving, isStaple, isFromElsewhere } = RECIPES[recipe.id]!;
  const parts = partsOf(from);
  const { proteinG, carbsG, fiberG } = nutritionOf(from);
  const weight = parts.reduce((sum, { grams }) => sum + grams, 0);
  const gramsOf = (belongs: (id: IngredientId) => boolean) =>
    parts.reduce((sum, { id, grams }) => sum + (belongs(id) ? grams : 0), 0);
  const proteinOf = ({ ingredient, grams }: (typeof parts)[number]) => (ingredient.per100g[1] * grams) / 100;
  const pulseProteinG = parts.reduce(
    (sum, part) => sum + (part.id in pulses && ALIKE[part.id] !== 'soya' ? proteinOf(part) : 0),
    0,
  );
  const remembered = parts.filter(
    (part) =>
      !(part.id in grains) &&
      !IN_MOST_DISHES.includes(part.id) &&
      (part.grams >= weight * MUCH_OF_WEIGHT || proteinOf(part) >= proteinG * MUCH_OF_PROTEIN),
  );
  return {
    recipe,
    serving,
    isStaple,
    isFromElsewhere,
    foods: [...new Set(remembered.map(({ id }) => ALIKE[id] ?? id))],
    isPulse: pulseProteinG >= proteinG * MUCH_OF_PROTEIN,
    grain: parts.filter(({ id }) => id in grains).toSorted((one, other) => other.grams - one.grams)[0]?.id,
    fruitG: gramsOf((id) => id in fruit && id !== 'dates' && id !== 'raisins'),
    vegetablesG: parts.reduce(
      (sum, { id, grams }) =>
        sum + (id in vegetables && !NOT_VEGETABLES.includes(id) && grams >= SEASONING_G ? grams : 0),
      0,
    ),
    hasGreens: gramsOf((id) => GREENS.includes(id)) >= GREENS_G,
    starchAndSugarG: carbsG - fiberG,
  };
};

const byId = new Map(RECIPE_BOOK.map((recipe) => [recipe.id, dishOf(recipe)]));

export const dishById = (id: string) => byId.get(id)!;
