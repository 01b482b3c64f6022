import { activeLanguage, dateLocale } from '../../i18n/translate';
import { ENGLISH_MONTHS, ENGLISH_WEEKDAYS } from './englishNames';
import { formatDate } from './formatDate';

/**
 * The parts of a date in whole words, where the phone is. English needs no format of the system for them: making the
 * first one takes a cheap phone a tenth of a second, just when the app opens.
 */
export const dayAndMonth = (time: Date) => {
  if (activeLanguage() === 'en') {
    return {
      weekday: ENGLISH_WEEKDAYS[time.getDay()],
      day: String(time.getDate()),
      month: ENGLISH_MONTHS[time.getMonth()],
    };
  }
  const inWords = (options: Intl.DateTimeFormatOptions) => formatDate(time, dateLocale(), options);
  return {
    weekday: inWords({ weekday: 'long' }),
    day: inWords({ day: 'numeric' }),
    month: inWords({ month: 'long' }),
  };
};
