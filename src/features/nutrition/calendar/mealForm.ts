import type { MealChange, MealLog, MealType } from '../../../api/mealLogs';
import { ungrouped } from '../ungrouped';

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

/** Indian keyboards offer a comma as well; an empty field is none of it. */
const amountOf = (text: string) => Number(ungrouped(text).replace(',', '.'));

/** What differs from the meal, or the text that says what is wrong. */
export const mealChange = (meal: MealLog, form: MealForm): MealChange | 'nameRequired' | 'valuesInvalid' => {
  const name = form.name.trim();
  if (!name) return 'nameRequired';
  const change: MealChange = {};
  if (name !== meal.name) change.name = name;
  if (form.mealType !== meal.mealType) change.mealType = form.mealType;
  for (const field of AMOUNTS) {
    const amount = amountOf(form[field]);
    if (!Number.isFinite(amount) || amount < 0) return 'valuesInvalid';
    const isStillUnknown = meal[field] === null && form[field].trim() === '';
    const value = field === 'calories' ? Math.round(amount) : amount;
    if (!isStillUnknown && value !== meal[field]) change[field] = value;
  }
  return change;
};
