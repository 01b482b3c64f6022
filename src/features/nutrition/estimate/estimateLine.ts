import type { FoodEstimate } from '../../../api/nutrition/foodEstimates';
import { translate } from '../../../i18n/translate';
import { BRAND_NAME } from '../../../lib/brand';
import { capitalized } from '../../../lib/capitalized';
import { formatTimeOfDay } from '../../../lib/dates/clockTimes';
import { SHORT_ENGLISH_MONTHS } from '../../../lib/dates/englishNames';
import { DAY_NAMES } from '../../../lib/dates/weekdays';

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
    meal: translate(`ui.fuel.confirmFoodEstimate.meal${capitalized(mealType)}`).toUpperCase(),
    when: when.toUpperCase(),
  });
};
