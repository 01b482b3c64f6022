import { activeLanguage } from '../../../i18n/translate';
import { nightInWords } from './nightLabel';

/** How many days the sleep page looks back. */
export type SleepWindow = '7' | '30';

/** English has two letters for it; cut like that, the words of other languages fall apart. */
const weekdayMark = (date: string) =>
  activeLanguage() === 'en'
    ? nightInWords(date, { weekday: 'short' }).slice(0, 2)
    : nightInWords(date, { weekday: 'narrow' });

/** Below a night's bar: thirty labels would run into each other. */
export const axisLabel = (date: string, position: number, window: SleepWindow) => {
  if (window === '7') return weekdayMark(date);
  return position % 5 === 0 ? String(Number(date.slice(8))) : '';
};
