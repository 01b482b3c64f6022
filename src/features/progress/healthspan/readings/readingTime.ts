import type { HealthReading } from '../../../../api/progress/healthspan';
import { dateOf } from '../../../../lib/dates/dateOf';

/** When it was measured, where the phone is. Of what a device has sent only the day is known. */
export const readingTime = ({ measuredAt, source }: Pick<HealthReading, 'measuredAt' | 'source'>) =>
  dateOf(measuredAt, source === 'device' ? {} : { hour: 'numeric', minute: '2-digit' }, 'en-GB');
