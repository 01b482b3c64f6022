import type { MealChange, MealLog, MealType } from '../../../api/nutrition/mealLogs';
import { readGrouped } from '../../../lib/typedNumbers';

const AMOUNTS = ['calories', 'proteinG', 'carbsG', 'fatG'] as const;
export type AmountField = (typeof AMOUNTS)[number];

export type MealForm = { name: string; mealType: MealType } & Record<AmountField, string>;

/** Grams that were never given have an empty field. */
export const mealForm = ({ name, mealType, ...meal }: MealLog): MealForm => {
  const [calories, proteinG, carbsG, fatG] = AMOUNTS.map((field) => String(meal[field] ?? '')) as [
    string,
    string,
    string,
    string,
  ];
  return { name, mealType, calories, proteinG, carbsG, fatG };
};

/**
 * What differs from the meal, or the text that says what is wrong. The server may have taken over what was sent without
 * an answer: of those fields it is told again, also to have them as they were.
 */
export const mealChange = (
  meal: MealLog,
  form: MealForm,
  unanswered: MealChange = {},
): MealChange | 'nameRequired' | 'valuesInvalid' => {
  const name = form.name.trim();
  if (!name) return 'nameRequired';
  const change: MealChange = {};
  if (name !== meal.name || 'name' in unanswered) change.name = name;
  if (form.mealType !== meal.mealType || 'mealType' in unanswered) change.mealType = form.mealType;
  for (const field of AMOUNTS) {
    const amount = readGrouped(form[field]);
    if (!Number.isFinite(amount) || amount < 0) return 'valuesInvalid';
    const isStillUnknown = meal[field] === null && form[field].trim() === '';
    const value = field === 'calories' ? Math.round(amount) : amount;
    if ((!isStillUnknown && value !== meal[field]) || field in unanswered) change[field] = value;
  }
  return change;
};
