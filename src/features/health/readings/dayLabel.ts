import type { translate as Translate } from '../../../i18n/translate';
import { DAY_MS } from '../../../lib/dates/calendarDates';
import { formatTimeOfDay } from '../../../lib/dates/clockTimes';
import { formatDate } from '../../../lib/dates/formatDate';
import { yearUnlessThis } from '../../../lib/dates/yearUnlessThis';

const midnightOf = (date: string) => new Date(`${date}T00:00:00`);

/** The day of a reading, so that an old one never passes for today's. */
export const dayLabel = (date: string, today: string, translate: typeof Translate) => {
  if (date === today) return translate('ui.recover.health.today');
  if (midnightOf(today).getTime() - midnightOf(date).getTime() === DAY_MS) {
    return translate('ui.recover.health.yesterday');
  }
  return formatDate(midnightOf(date), undefined, {
    day: 'numeric',
    month: 'short',
    ...yearUnlessThis(midnightOf(date), midnightOf(today)),
  });
};

export const timeLabel = (iso: string) => formatTimeOfDay(iso);
