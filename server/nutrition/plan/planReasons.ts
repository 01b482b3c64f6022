import type { Origin } from '../../content/foods/ingredient';
import { formatList } from '../../frame/formatList';
import type { Eater } from '../diet';
import type { BookRecipe } from '../recipeBook';
import { CLOSE_ENOUGH } from './makeDay';
import { PLAN_DAYS } from './planMeals';

const inWords = (foods: string[]) => formatList(foods, 'or').toLowerCase();

const leftOut = ({ allergies, sparesSugar }: Eater) => [
  ...allergies.filter((allergen) => allergen !== 'None'),
  ...(sparesSugar ? ['much sugar'] : []),
];

/** A Jain diet keeps its capital letter. */
const dietText = ({ diet }: Eater) => (diet === 'Jain' ? diet : diet.toLowerCase());

const asNumber = (value: number) => Math.round(value).toLocaleString('en-IN');

type Plan = {
  eater: Eater;
  hasToldDiet: boolean;
  /** Of today; null where a coach decides what a plan goes by. */
  targetKcal: number | null;
  items: { dayNumber: number; recipe: BookRecipe }[];
  /** Dishes of a coach's plan no longer suit the eater, and nobody but the coach puts others in their place. */
  isIncomplete: boolean;
};

/** No plant has it; honey isn't worth naming. */
const HOLD_VITAMIN_B12: Origin[] = ['milk', 'egg', 'fish', 'meat'];

export const reasonsForPlan = ({ eater, hasToldDiet, targetKcal, items, isIncomplete }: Plan) => {
  const without = leftOut(eater);
  const days = new Set(items.map(({ dayNumber }) => dayNumber)).size || PLAN_DAYS;
  const hasVitaminB12 = items.some(({ recipe }) =>
    HOLD_VITAMIN_B12.some((origin) => recipe.origins.has(origin)),
  );
  const aDay = (figure: 'calories' | 'proteinG') =>
    items.reduce((sum, { recipe }) => sum + recipe[figure], 0) / days;
  const [kcal, proteinG] = [aDay('calories'), aDay('proteinG')].map(asNumber);
  const figures = `The days have about ${kcal} kcal and ${proteinG} g of protein.`;
  const hasNewTarget = targetKcal !== null && Math.abs(aDay('calories') / targetKcal - 1) > CLOSE_ENOUGH;
  return [
    hasToldDiet
      ? `Every dish suits your ${dietText(eater)} diet.`
      : "You haven't told us your diet yet, so every dish is vegetarian.",
    without.length > 0 && `None is made with ${inWords(without)}.`,
    isIncomplete
      ? `Some of what your coach planned no longer suits your answers and is left out. ${figures} Ask your coach for other dishes.`
      : hasNewTarget
        ? `${figures} By now your calorie target is ${asNumber(targetKcal)} kcal, which a new plan will follow.`
        : `The days were built around your calorie target, with about ${proteinG} g of protein a day.`,
    'Rice and roti aside, no dish comes more than three times in the week.',
    !hasVitaminB12 && 'Plants have no vitamin B12: ask your doctor which supplement you need.',
  ]
    .filter(Boolean)
    .join(' ');
};

export const reasonForNoPlan = (eater: Eater, calories: number) => {
  const without = leftOut(eater);
  const article = eater.diet === 'Eggetarian' ? 'an' : 'a';
  return `Our recipes for ${article} ${dietText(eater)} diet${without.length ? ` without ${inWords(without)}` : ''} don't fill a week with ${asNumber(calories)} kcal a day. A dietitian can help you with a plan of your own.`;
};
