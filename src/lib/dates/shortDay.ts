import { activeLanguage } from '../../i18n/translate';
import { dateInWords } from './dateInWords';
import { ENGLISH_MONTHS, ENGLISH_WEEKDAYS } from './englishNames';

/** A calendar date in few letters, the same on every phone in English: Mon 3 Feb. */
export const shortDay = (date: string) => {
  if (activeLanguage() !== 'en') {
    return dateInWords(date, { weekday: 'short', day: 'numeric', month: 'short' });
  }
  const noon = new Date(`${date}T12:00:00`);
  const weekday = ENGLISH_WEEKDAYS[noon.getDay()]?.slice(0, 3);
  return `${weekday} ${noon.getDate()} ${ENGLISH_MONTHS[noon.getMonth()]?.slice(0, 3)}`;
};
