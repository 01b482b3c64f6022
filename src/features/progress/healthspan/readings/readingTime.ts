import type { HealthReading } from '../../../../api/progress/healthspan';
import { dateLocale } from '../../../../i18n/translate';
import { formatDate } from '../../../../lib/dates/formatDate';
import { yearUnlessThis } from '../../../../lib/dates/yearUnlessThis';

/** When it was measured, where the phone is. Of what a device has sent only the day is known. */
export const readingTime = ({ measuredAt, source }: Pick<HealthReading, 'measuredAt' | 'source'>) =>
  formatDate(measuredAt, dateLocale('en-GB'), {
    day: 'numeric',
    month: 'short',
    ...yearUnlessThis(measuredAt),
    ...(source !== 'device' && { hour: 'numeric', minute: '2-digit' }),
  });
