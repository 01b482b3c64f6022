import type { HealthMetricKey, HealthMetricPoint } from '../../../../api/health/healthMetrics';
import type { TextKey } from '../../../../i18n/translate';
import { addDays } from '../../../../lib/dates/calendarDates';
import { formatNumber } from '../../../../lib/formatNumber';
import { meanOf } from '../../../../lib/meanOf';
import { rounded } from '../rounded';
import { HEALTH_METRICS } from './metrics';

type PeriodFact = { label: TextKey; value: string };

/** The dates up to today, oldest first. */
export const lastDays = (count: number, today: string) =>
  Array.from({ length: count }, (_, index) => addDays(today, index - count + 1));

export const valueOfPoint = (metric: HealthMetricKey, point: HealthMetricPoint): number | null => {
  if (metric === 'distance') return point.value == null ? null : point.value / 1000;
  if (metric === 'heartRate') return point.avg ?? point.resting ?? null;
  if (metric === 'bloodPressure') return point.systolic ?? null;
  return point.value ?? null;
};

const SUMMED: readonly HealthMetricKey[] = ['steps', 'activeCalories', 'activeMinutes', 'distance'];

const sumOf = (values: number[]) => values.reduce((sum, value) => sum + value, 0);

const pressureFacts = (points: HealthMetricPoint[]): PeriodFact[] => {
  const readings = points.flatMap(({ systolic, diastolic }) =>
    systolic == null || diastolic == null ? [] : [{ systolic, diastolic }],
  );
  const latest = readings.at(-1);
  if (!latest) return [];
  const systolic = Math.round(meanOf(readings.map((reading) => reading.systolic)));
  const diastolic = Math.round(meanOf(readings.map((reading) => reading.diastolic)));
  return [
    { label: 'ui.recover.health.latest', value: `${latest.systolic}/${latest.diastolic}` },
    { label: 'ui.recover.health.average', value: `${systolic}/${diastolic}` },
    { label: 'ui.recover.health.readings', value: String(readings.length) },
  ];
};

/** What the days of a period come to; nothing without a reading. */
export const periodFacts = (metric: HealthMetricKey, points: HealthMetricPoint[]): PeriodFact[] => {
  if (metric === 'bloodPressure') return pressureFacts(points);
  const values = points.map((point) => valueOfPoint(metric, point)).filter((value) => value !== null);
  if (!values.length) return [];
  const { unit, decimals } = HEALTH_METRICS[metric];
  const written = (value: number) =>
    `${formatNumber(rounded(value, decimals), { maximumFractionDigits: decimals })} ${unit}`.trim();
  return [
    { label: 'ui.recover.health.average', value: written(meanOf(values)) },
    { label: 'ui.recover.health.highest', value: written(Math.max(...values)) },
    { label: 'ui.recover.health.lowest', value: written(Math.min(...values)) },
    SUMMED.includes(metric)
      ? { label: 'ui.recover.health.total', value: written(sumOf(values)) }
      : { label: 'ui.recover.health.daysWithData', value: String(values.length) },
  ];
};
