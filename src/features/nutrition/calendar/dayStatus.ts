import type { TextKey, TextValues } from '../../../i18n/translate';
import { formatNumber } from '../../../lib/formatNumber';
import type { IconName } from '../../../ui/Icon';
import type { ComplianceBand } from './compliance';

type DayStatus = { icon: IconName; text: TextKey; values: TextValues };

const ICONS: Partial<Record<ComplianceBand, IconName>> = {
  perfect: 'check',
  over: 'alert-triangle',
  inProgress: 'clock',
};

/** In a sentence, how far the day's calories are from the target. */
export const dayStatus = (calories: number, targetCalories: number, band: ComplianceBand): DayStatus => {
  const difference = Math.round(calories - targetCalories);
  const value = formatNumber(Math.abs(difference));
  const target = formatNumber(targetCalories);
  const icon = ICONS[band] ?? 'target';
  switch (band) {
    case 'inProgress':
      return { icon, text: 'ui.fuel.nutritionCalendar.leftToday', values: { value } };
    case 'perfect':
      return { icon, text: 'ui.fuel.nutritionCalendar.withinTarget', values: { target } };
    default:
      return {
        icon,
        text:
          difference > 0 ? 'ui.fuel.nutritionCalendar.aboveTarget' : 'ui.fuel.nutritionCalendar.belowTarget',
        values: { value, target },
      };
  }
};
