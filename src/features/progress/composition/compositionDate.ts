import { formatShortDate } from '../../../lib/dates/formatShortDate';

/** Tue, 5 Mar */
export const compositionDate = (moment: string) => formatShortDate(moment, { weekday: 'short' }, 'en-GB');
