import type { HealthReading } from '../../../../api/progress/healthspan';
import { formatShortDate } from '../../../../lib/dates/formatShortDate';

/** When it was measured, where the phone is. Of what a device has sent only the day is known. */
export const readingTime = ({ measuredAt, source }: Pick<HealthReading, 'measuredAt' | 'source'>) =>
  formatShortDate(measuredAt, source === 'device' ? {} : { hour: 'numeric', minute: '2-digit' }, 'en-GB');
