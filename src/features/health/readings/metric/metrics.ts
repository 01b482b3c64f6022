import type { HealthMetricKey, HealthMetricRange } from '../../../../api/health/healthMetrics';
import type { TextKey } from '../../../../i18n/translate';
import { type ColorRoles, themed } from '../../../../ui/theme/theme';
import { HEART_RED } from '../heartRed';

type HealthMetric = {
  title: TextKey;
  unit: string;
  color: keyof ColorRoles | typeof HEART_RED;
  /** Of the figures below the chart. */
  decimals: number;
};

export const HEALTH_METRICS: Record<HealthMetricKey, HealthMetric> = {
  steps: { title: 'ui.recover.health.steps', unit: '', color: 'accent', decimals: 0 },
  activeCalories: { title: 'ui.recover.health.kcal', unit: 'kcal', color: 'orange', decimals: 0 },
  activeMinutes: { title: 'ui.recover.health.minutes', unit: 'min', color: 'cyan', decimals: 0 },
  distance: { title: 'ui.recover.health.distanceTitle', unit: 'km', color: 'accent', decimals: 2 },
  sleep: { title: 'ui.recover.health.sleep', unit: 'h', color: 'aiAccent', decimals: 1 },
  heartRate: { title: 'ui.recover.health.heartRate', unit: 'bpm', color: HEART_RED, decimals: 0 },
  spo2: { title: 'ui.recover.health.bloodOxygen', unit: '%', color: HEART_RED, decimals: 0 },
  hrv: { title: 'ui.recover.health.hrv', unit: 'ms', color: 'aiAccent', decimals: 0 },
  respiratoryRate: { title: 'ui.recover.health.breathing', unit: '/min', color: 'cyan', decimals: 1 },
  bloodPressure: { title: 'ui.recover.health.bloodPressure', unit: 'mmHg', color: 'danger', decimals: 0 },
  vo2max: { title: 'ui.recover.health.vo2max', unit: 'ml/kg/min', color: 'orange', decimals: 1 },
  weight: { title: 'ui.recover.health.weight', unit: 'kg', color: 'accent', decimals: 1 },
};

const useMetricColors = themed((colors) => (metric: HealthMetricKey) => {
  const { color } = HEALTH_METRICS[metric];
  return color === HEART_RED ? color : colors[color];
});

export const useMetricColor = (metric: HealthMetricKey) => useMetricColors()(metric);

const RANGE_NAMES = {
  day: 'ui.recover.health.rangeDay',
  week: 'ui.recover.health.rangeWeek',
  month: 'ui.recover.health.rangeMonth',
} as const satisfies Record<HealthMetricRange, TextKey>;

/** Only the heart is measured often enough to show a day by its hours. The first is the one to begin with. */
export const rangesOf = (metric: HealthMetricKey) =>
  (metric === 'heartRate' ? (['day', 'week', 'month'] as const) : (['week', 'month'] as const)).map(
    (value) => ({ value, nameKey: RANGE_NAMES[value] }),
  );
