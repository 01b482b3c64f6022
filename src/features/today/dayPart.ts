import type { MealType } from '../../api/nutrition/mealLogs';
import type { TextKey } from '../../i18n/translate';
import type { IconName } from '../../ui/Icon';

export type DayPart = { greetingKey: TextKey; dayPartIcon: IconName; upcomingMealType: MealType };

/** What the clock says, by the local hour. The meals don't change with the greeting. */
export const dayPartAt = (hour: number): DayPart => {
  if (hour < 12) {
    return {
      greetingKey: 'ui.today.today.goodMorning',
      dayPartIcon: 'sunrise',
      upcomingMealType: hour < 10 ? 'breakfast' : 'lunch',
    };
  }
  if (hour < 17) {
    return {
      greetingKey: 'ui.today.today.goodAfternoon',
      dayPartIcon: 'sun',
      upcomingMealType: hour < 14 ? 'lunch' : 'snack',
    };
  }
  return { greetingKey: 'ui.today.today.goodEvening', dayPartIcon: 'moon', upcomingMealType: 'dinner' };
};
