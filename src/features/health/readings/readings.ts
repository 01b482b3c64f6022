import type { HealthDashboard, HealthMetricKey } from '../../../api/health/healthMetrics';
import type { translate as Translate } from '../../../i18n/translate';
import type { IconName } from '../../../ui/Icon';
import type { ColorRoles } from '../../../ui/theme/theme';
import { HEART_RED } from './heartRed';
import { rounded } from './rounded';

export type Reading = {
  metric: HealthMetricKey;
  icon: IconName;
  color: string;
  title: string;
  /** What to do while there is no value. */
  whenEmpty: string;
  /** Null while nothing was measured: a missing reading is never 0. */
  shown: { value: string; unit: string; date: string } | null;
};

/** Devices report these at noon UTC of their day, which no time zone may move to another one. */
const dateOf = (at: string) => at.slice(0, 10);
const oneDecimal = (value: number) => String(rounded(value, 1));

/** The tiles below the heart rate, always all six in the same order. */
export const readingsOf = (
  { spo2, bloodPressure, hrv, respiratoryRate, body, vo2max }: HealthDashboard,
  colors: ColorRoles,
  translate: typeof Translate,
): Reading[] => {
  const wear = translate('ui.recover.health.wearToMeasure');
  const fat =
    body?.bodyFatPercent == null
      ? ''
      : ` · ${translate('ui.recover.health.fat', { percent: oneDecimal(body.bodyFatPercent) })}`;
  return [
    {
      metric: 'spo2',
      icon: 'droplet',
      color: HEART_RED,
      title: translate('ui.recover.health.bloodOxygen'),
      whenEmpty: wear,
      shown: spo2 ? { value: `${spo2.value}%`, unit: '', date: spo2.date } : null,
    },
    {
      metric: 'bloodPressure',
      icon: 'activity',
      color: colors.danger,
      title: translate('ui.recover.health.bloodPressure'),
      whenEmpty: wear,
      shown: bloodPressure
        ? {
            value: `${bloodPressure.systolic}/${bloodPressure.diastolic}`,
            unit: 'mmHg',
            date: dateOf(bloodPressure.at),
          }
        : null,
    },
    {
      metric: 'hrv',
      icon: 'zap',
      color: colors.aiAccent,
      title: translate('ui.recover.health.hrv'),
      whenEmpty: wear,
      shown: hrv ? { value: String(hrv.value), unit: 'ms', date: hrv.date } : null,
    },
    {
      metric: 'respiratoryRate',
      icon: 'wind',
      color: colors.cyan,
      title: translate('ui.recover.health.breathing'),
      whenEmpty: wear,
      shown: respiratoryRate
        ? {
            value: oneDecimal(respiratoryRate.value),
            unit: translate('ui.recover.health.perMinute'),
            date: respiratoryRate.date,
          }
        : null,
    },
    {
      metric: 'weight',
      icon: 'scale',
      color: colors.accent,
      title: translate('ui.recover.health.weight'),
      whenEmpty: translate('ui.recover.health.stepOnScale'),
      shown:
        body?.weightKg == null
          ? null
          : { value: oneDecimal(body.weightKg), unit: `kg${fat}`, date: dateOf(body.at) },
    },
    {
      metric: 'vo2max',
      icon: 'target',
      color: colors.orange,
      title: translate('ui.recover.health.vo2max'),
      whenEmpty: translate('ui.recover.health.afterWorkout'),
      shown: vo2max ? { value: oneDecimal(vo2max.value), unit: 'ml/kg/min', date: dateOf(vo2max.at) } : null,
    },
  ];
};
