import { translate } from '../../i18n/translate';
import { clock } from '../../platform/clock';

const MINUTE_MS = 60_000;

/** Counts only whole minutes, hours and days, without a last one: the help and the devices signed in speak like this. */
export const wholeTimeAgo = (iso: string, now = clock.now()) => {
  const minutes = Math.floor(Math.max(0, now.getTime() - Date.parse(iso)) / MINUTE_MS);
  if (minutes < 1) return translate('ui.lib.deviceLabel.justNow');
  if (minutes < 60) return translate('ui.lib.deviceLabel.minutesAgo', { count: minutes });
  const hours = Math.floor(minutes / 60);
  if (hours < 24) return translate('ui.lib.deviceLabel.hoursAgo', { count: hours });
  return translate('ui.lib.deviceLabel.daysAgo', { count: Math.floor(hours / 24) });
};
