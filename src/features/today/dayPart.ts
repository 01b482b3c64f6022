import type { TextKey } from '../../i18n/translate';
import type { IconName } from '../../ui/Icon';

type DayPart = { greetingKey: TextKey; dayPartIcon: IconName };

/** What the clock says, by the local hour. */
export const dayPartAt = (hour: number): DayPart => {
  if (hour < 12) {
    return { greetingKey: 'ui.today.today.goodMorning', dayPartIcon: 'sunrise' };
  }
  if (hour < 17) {
    return { greetingKey: 'ui.today.today.goodAfternoon', dayPartIcon: 'sun' };
  }
  return { greetingKey: 'ui.today.today.goodEvening', dayPartIcon: 'moon' };
};
