import { translate } from '../../../../i18n/translate';
import { OLDEST_AGE } from '../../../../lib/account/oldestAge';
import { formatDayMonthYear } from '../../../../lib/dates/englishDates';
import { clock } from '../../../../platform/clock';

const STORED = /^(\d{4})-(\d{2})-(\d{2})$/;

/** The numbers of a birth date as it is stored, YYYY-MM-DD; null for any other text. */
export const dobParts = (dob: string | undefined) => {
  const [, year, month, day] = STORED.exec(dob ?? '') ?? [];
  return year ? { year: Number(year), month: Number(month), day: Number(day) } : null;
};

/** In whole years; below zero for a date to come. */
export const ageFromDob = (dob: string | undefined, now = clock.now()) => {
  const born = dobParts(dob);
  if (!born) return null;
  const month = now.getMonth() + 1;
  const beforeBirthday = month < born.month || (month === born.month && now.getDate() < born.day);
  return now.getFullYear() - born.year - (beforeBirthday ? 1 : 0);
};

/** What is wrong with a date as it was typed, as a sentence without its full stop; null for a good one. */
export const validateDobParts = (day: string, month: string, year: string, now = clock.now()) => {
  if (!/^\d{1,2}$/.test(day) || !/^\d{1,2}$/.test(month) || !/^\d{4}$/.test(year)) {
    return translate('ui.components.aboutYouParts.dobErrorFormat');
  }
  // Days and months that don't exist roll over, and the years below 100 become those of the last century.
  const date = new Date(Date.UTC(Number(year), Number(month) - 1, Number(day)));
  if (date.toISOString().slice(0, 10) !== toDobString(day, month, year)) {
    return translate('ui.components.aboutYouParts.dobErrorNotADate');
  }
  if (date > now) return translate('ui.components.aboutYouParts.dobErrorFuture');
  if (now.getFullYear() - Number(year) > OLDEST_AGE) {
    return translate('ui.components.aboutYouParts.dobErrorYear');
  }
  return null;
};

export const toDobString = (day: string, month: string, year: string) =>
  `${year}-${month.padStart(2, '0')}-${day.padStart(2, '0')}`;

/** 7 Mar 1990 */
export const formatDob = (dob: string | undefined) =>
  dobParts(dob) ? formatDayMonthYear(`${dob}T12:00`) : '';
