import type { MealType, TypedMeal } from '../../../../api/nutrition/mealLogs';
import { truncateText } from '../../../../lib/truncateText';
import { readWhole } from '../../../../lib/typedNumbers';
import type { BarcodePrefill } from '../../../../navigation/tabRoutes';

/** A meal as it stands in the fields. The grams come from a scanned product and can't be typed. */
export type MealForm = { name: string; calories: string; protein: string; carbs: string; fat: string };

/** A search or a product may bring a longer one. */
export const MAX_NAME_LENGTH = 120;

export const EMPTY_FORM: MealForm = { name: '', calories: '', protein: '', carbs: '', fat: '' };

/** The whole number that a text begins with; none and less than none are 0. */
export const toInt = (text: string) => Math.max(0, readWhole(text));

export const caloriesFromMacros = (proteinG: number, carbsG: number, fatG: number) =>
  Math.round(4 * proteinG + 4 * carbsG + 9 * fatG);

export const macrosOf = ({ protein, carbs, fat }: MealForm) => ({
  protein: toInt(protein),
  carbs: toInt(carbs),
  fat: toInt(fat),
});

export const hasMacros = ({ protein, carbs, fat }: MealForm) => (protein + carbs + fat).trim() !== '';

export const macroCalories = (form: MealForm) => {
  const { protein, carbs, fat } = macrosOf(form);
  return caloriesFromMacros(protein, carbs, fat);
};

/** What the member typed counts, also a 0; else what the macros come to. */
export const effectiveCalories = (form: MealForm) =>
  form.calories.trim() ? toInt(form.calories) : macroCalories(form);

export const effectiveName = ({ name }: MealForm) =>
  truncateText(name.trim(), MAX_NAME_LENGTH).trim() || 'Quick log';

export const isComplete = (form: MealForm) => form.name.trim() !== '' && effectiveCalories(form) > 0;

export const typedMeal = (mealType: MealType, form: MealForm): TypedMeal => ({
  mealType,
  name: effectiveName(form),
  calories: effectiveCalories(form),
  ...(form.protein && { proteinG: toInt(form.protein) }),
  ...(form.carbs && { carbsG: toInt(form.carbs) }),
  ...(form.fat && { fatG: toInt(form.fat) }),
});

/** Only digits, and no more of them than a meal can have. */
export const typedCalories = (text: string) => text.replace(/[^0-9]/g, '').slice(0, 5);

export const productName = ({ name, brand }: Pick<BarcodePrefill, 'name' | 'brand'>) =>
  brand ? `${name} (${brand})` : name;

export const formFromProduct = (product: BarcodePrefill): MealForm => ({
  name: productName(product),
  calories: String(product.calories),
  protein: String(product.proteinG),
  carbs: String(product.carbsG),
  fat: String(product.fatG),
});
