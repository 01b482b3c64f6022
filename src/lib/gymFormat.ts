import { type TextKey, translate } from '../i18n/translate';

const DAYS = new Map<string, TextKey>([
  ['mon', 'ui.lib.agenda.dayMon'],
  ['tue', 'ui.lib.agenda.dayTue'],
  ['wed', 'ui.lib.agenda.dayWed'],
  ['thu', 'ui.lib.agenda.dayThu'],
  ['fri', 'ui.lib.agenda.dayFri'],
  ['sat', 'ui.lib.agenda.daySat'],
  ['sun', 'ui.lib.agenda.daySun'],
]);

/** A weekday's short name; any other word stays as it is. */
export const gymDayShort = (day: string) => {
  const key = DAYS.get(day);
  return key ? translate(key) : day;
};
