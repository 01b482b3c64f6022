import type { Recipe } from '../../../api/nutrition/recipes';
import type { TextKey } from '../../../i18n/translate';

type RecipeFilter = { key: string; label: TextKey; passes: (recipe: Recipe) => boolean };

const tagged = (tag: string) => (recipe: Recipe) => recipe.tags.includes(tag);

/** In the order of the chips. */
export const RECIPE_FILTERS: readonly RecipeFilter[] = [
  { key: 'indian', label: 'ui.fuel.recipes.filterIndian', passes: tagged('indian') },
  { key: 'high-protein', label: 'ui.fuel.recipes.filterHighProtein', passes: tagged('high-protein') },
  { key: 'low-carb', label: 'ui.fuel.recipes.filterLowCarb', passes: tagged('low-carb') },
  { key: 'vegan', label: 'ui.fuel.recipes.filterVegan', passes: tagged('vegan') },
  {
    key: 'under-30',
    label: 'ui.fuel.recipes.filterUnder30',
    passes: ({ prepTimeMinutes }) => prepTimeMinutes < 30,
  },
];
