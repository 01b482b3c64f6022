import { dateLocale } from '../../../i18n/translate';
import { formatClockTz } from '../../../lib/dates/englishDates';
import { formatDate } from '../../../lib/dates/formatDate';

/** Mon 3 Mar 2025 · 4:05 PM IST */
export const formatEffective = (time: Date) => {
  const date = formatDate(time, dateLocale('en-GB'), {
    weekday: 'short',
    day: 'numeric',
    month: 'short',
    year: 'numeric',
  });
  return `${date.replace(',', '')} · ${formatClockTz(time)}`;
};
