import type { FoodEstimate } from '../../../api/nutrition/foodEstimates';
import type { MealType } from '../../../api/nutrition/mealLogs';
import { type TextKey, translate } from '../../../i18n/translate';
import { BRAND_NAME } from '../../../lib/brand';
import { formatTimeOfDay } from '../../../lib/dates/clockTimes';
import { SHORT_ENGLISH_MONTHS } from '../../../lib/dates/englishNames';
import { DAY_NAMES } from '../../../lib/dates/weekdays';

export const MEAL_KEYS = {
  breakfast: 'ui.fuel.confirmFoodEstimate.mealBreakfast',
  lunch: 'ui.fuel.confirmFoodEstimate.mealLunch',
  dinner: 'ui.fuel.confirmFoodEstimate.mealDinner',
  snack: 'ui.fuel.confirmFoodEstimate.mealSnack',
} as const satisfies Record<MealType, TextKey>;

/** Says what the page shows: whose estimate, of which meal, and when it was made. */
export const estimateLine = ({ mealType, createdAt }: FoodEstimate) => {
  const made = new Date(createdAt);
  const when = translate('ui.fuel.confirmFoodEstimate.whenFormat', {
    weekday: translate(`ui.fuel.confirmFoodEstimate.weekday${DAY_NAMES[made.getDay()]!}`),
    day: made.getDate(),
    month: translate(`ui.fuel.confirmFoodEstimate.month${SHORT_ENGLISH_MONTHS[made.getMonth()]!}`),
    time: formatTimeOfDay(made),
  });
  return translate('ui.fuel.confirmFoodEstimate.estimateEyebrow', {
    brand: BRAND_NAME.toUpperCase(),
    meal: translate(MEAL_KEYS[mealType]).toUpperCase(),
    when: when.toUpperCase(),
  });
};
