import { dateOf } from '../../../lib/dates/dateOf';

/** Tue, 5 Mar */
export const compositionDate = (moment: string) => dateOf(moment, { weekday: 'short' }, 'en-GB');
