import { dateLocale } from '../../../i18n/translate';
import { formatDate } from '../../../lib/dates/formatDate';
import { yearUnlessThis } from '../../../lib/dates/yearUnlessThis';
import { formatRupees } from '../../../lib/money';
import { clock } from '../../../platform/clock';

type Moment = string | number;

/** 5 Mar 2026 */
export const formatDay = (moment: Moment) =>
  formatDate(moment, dateLocale('en-GB'), { day: 'numeric', month: 'short', year: 'numeric' });

export const formatSessionPrice = (amountCents: number | null | undefined, currency?: string) =>
  amountCents == null ? '-' : formatRupees(amountCents, { currency });

const WITH_TIME: Intl.DateTimeFormatOptions = {
  weekday: 'short',
  day: 'numeric',
  month: 'short',
  hour: 'numeric',
  minute: '2-digit',
};

/** Thu 5 Mar, 6:45 AM. A session to come is never far away; one that is over may be of another year. */
export const formatSessionTime = (moment: Moment) => {
  const time = new Date(moment);
  return formatDate(moment, dateLocale(), { ...WITH_TIME, ...(time < clock.now() && yearUnlessThis(time)) });
};
