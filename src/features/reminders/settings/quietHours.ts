import type { NotificationPreferences } from '../../../api/reminders/notificationPreferences';
import { type TextKey, translate } from '../../../i18n/translate';
import { englishClock } from '../../../lib/dates/englishDates';
import { withLatinDigits } from '../../../lib/typedNumbers';

type QuietHours = Pick<NotificationPreferences, 'quietHoursStart' | 'quietHoursEnd'>;

const CLOCK_TIME = /^([01]\d|2[0-3]):[0-5]\d$/;

/** What was typed, as it can be saved, or what is wrong with it. Quiet hours may run over midnight. */
export const readQuietHours = (from: string, until: string): QuietHours | { error: TextKey } => {
  const [start, end] = [from, until].map((typed) => withLatinDigits(typed.trim())) as [string, string];
  if (!start !== !end) return { error: 'ui.more.notificationSettings.quietBothError' };
  if (!start) return { quietHoursStart: null, quietHoursEnd: null };
  if (!CLOCK_TIME.test(start) || !CLOCK_TIME.test(end)) {
    return { error: 'ui.more.notificationSettings.quietFormatError' };
  }
  return { quietHoursStart: start, quietHoursEnd: end };
};

const hourText = (time: string) => {
  const [hours = 0, minutes = 0] = time.split(':').map(Number);
  return englishClock(hours, minutes).replace(':00', '');
};

export const quietHoursText = ({ quietHoursStart, quietHoursEnd }: QuietHours) =>
  quietHoursStart && quietHoursEnd
    ? `${hourText(quietHoursStart)} - ${hourText(quietHoursEnd)}`
    : translate('ui.more.notificationSettings.off');
