import type { Recipe } from '../../src/api/nutrition/recipes';
import type { Amounts } from '../content/foods/dish';
import type { Ingredient } from '../content/foods/ingredient';
import type { IngredientId } from '../content/ingredientList';
import { RECIPES } from '../content/recipeList';
import type { CatalogueRecipe } from '../content/recipes/recipe';
import { type Contents, contentsOf, nutritionOf, partsOf } from './composition';
import { type Eater, suitsEater } from './diet';
import { kitchenAmount } from './kitchenAmount';

/** A recipe with what follows from its ingredients. */
export type BookRecipe = Pick<CatalogueRecipe, 'sideOf'> &
  Contents & { hasMuchSugar: boolean } & Omit<Recipe, 'imageUrl' | 'video' | 'allergens'>;

/** A cook's names, where the food table is more exact than a shopping list. */
const ON_THE_LIST: Partial<Record<IngredientId, string>> = {
  spices: 'Garam masala',
  cumin: 'Cumin seeds',
  egg: 'Eggs',
  milk: 'Milk',
  bread: 'Bread slices',
  brownBread: 'Brown bread slices',
  chickenBreast: 'Chicken breast',
  chicken: 'Chicken, without bones',
  mutton: 'Mutton, minced',
  rohu: 'Fish fillets, white',
  flattenedRice: 'Poha',
  blackChana: 'Kala chana',
  coconut: 'Fresh coconut, grated',
  sprouts: 'Sprouts',
  lemon: 'Lemon juice',
  garlic: 'Garlic cloves',
};

const nameOf = (id: IngredientId, name: string) =>
  ON_THE_LIST[id] ?? name.replace(/, (?:dry|raw|uncooked|tinned)$/, '');

const VEGAN: Eater = { diet: 'Vegan', allergies: [] };
const VEGETARIAN: Eater = { diet: 'Vegetarian', allergies: [] };
const MUCH_PROTEIN = { grams: 20, share: 0.2 };
const SUGARS: IngredientId[] = ['sugar', 'jaggery', 'dates', 'honey'];
const MUCH_SUGAR_G = 12;
/** Without the fibre, which isn't digested. */
const FEW_CARBS_G = 20;

const tagsOf = (recipe: CatalogueRecipe, contents: Contents) => {
  const { calories, proteinG, carbsG, fiberG } = nutritionOf(recipe.from);
  const hasMuchProtein = proteinG >= MUCH_PROTEIN.grams && (proteinG * 4) / calories >= MUCH_PROTEIN.share;
  return [
    !recipe.isFromElsewhere && 'indian',
    hasMuchProtein && 'high-protein',
    carbsG - fiberG <= FEW_CARBS_G && 'low-carb',
    suitsEater(contents, VEGAN) && 'vegan',
    suitsEater(contents, VEGETARIAN) && 'vegetarian',
  ].filter((tag) => tag !== false);
};

const hasMuchSugar = (from: Amounts) => SUGARS.reduce((sum, id) => sum + (from[id] ?? 0), 0) >= MUCH_SUGAR_G;

const amountOf = (id: IngredientId, ingredient: Ingredient, grams: number) => {
  if (id === 'curryLeaves') return 'a few';
  // It is the juice that counts.
  return kitchenAmount(id === 'lemon' ? { ...ingredient, units: { tsp: 5 } } : ingredient, grams);
};

const ingredientsOf = (from: Amounts) =>
  partsOf(from).map(({ id, grams, ingredient }) => ({
    name: nameOf(id, ingredient.name),
    quantity: amountOf(id, ingredient, grams),
  }));

const bookRecipe = ([id, recipe]: [string, CatalogueRecipe]): BookRecipe => {
  const { name, mealType, minutes, from, steps, sideOf } = recipe;
  const contents = contentsOf(partsOf(from).map(({ ingredient }) => ingredient));
  const { calories, proteinG, carbsG, fatG } = nutritionOf(from);
  return {
    id,
    name,
    mealType,
    sideOf,
    ...contents,
    hasMuchSugar: hasMuchSugar(from),
    calories: Math.round(calories),
    proteinG: Math.round(proteinG),
    carbsG: Math.round(carbsG),
    fatG: Math.round(fatG),
    prepTimeMinutes: minutes,
    tags: tagsOf(recipe, contents),
    ingredients: ingredientsOf(from),
    instructions: steps,
  };
};

export const RECIPE_BOOK: readonly BookRecipe[] = Object.entries(RECIPES).map(bookRecipe);

const byId = new Map(RECIPE_BOOK.map((recipe) => [recipe.id, recipe]));

export const recipeById = (id: string) => byId.get(id);
