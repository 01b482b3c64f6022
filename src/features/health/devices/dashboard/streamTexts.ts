import type { DataStream } from '../../../../api/health/deviceSync';
import type { TextKey, translate as Translate } from '../../../../i18n/translate';
import { formatShortDate } from '../../../../lib/dates/formatShortDate';
import { localDateString } from '../../../../lib/dates/localDate';
import { formatNumber } from '../../../../lib/formatNumber';
import { roundToTenths } from '../../../../lib/roundToTenths';
import { hoursAndMinutes } from '../../sleep/statistics/durations';

/** By the words for what is read from the phone. */
export const STREAM_LABELS: Record<DataStream['key'], TextKey> = {
  steps: 'ui.lib.healthConnect.recordSteps',
  heart_rate: 'ui.lib.healthConnect.recordHeartRate',
  sleep: 'ui.lib.healthConnect.recordSleep',
  calories: 'ui.lib.healthConnect.recordActiveCalories',
  spo2: 'ui.lib.healthConnect.recordBloodOxygen',
  weight: 'ui.lib.healthConnect.recordWeight',
};

/** Its calendar day, whatever else the date says. */
const dayOf = ({ date }: DataStream) => date?.slice(0, 10);
const isOfToday = (stream: DataStream) => dayOf(stream) === localDateString();

export const formatStream = (stream: DataStream, translate: typeof Translate) => {
  const { key, value } = stream;
  if (value === null) return '—';
  const grouped = formatNumber(value);
  switch (key) {
    case 'steps':
      return isOfToday(stream)
        ? translate('ui.recover.syncDashboard.stepsToday', { steps: grouped })
        : grouped;
    case 'heart_rate':
      return `${value} bpm`;
    case 'sleep':
      return hoursAndMinutes(value * 60);
    case 'calories':
      return `${grouped} kcal`;
    case 'spo2':
      return `${value}%`;
    case 'weight':
      return `${roundToTenths(value)} kg`;
  }
};

/** Where the value comes from and of which day it is. */
export const streamSub = (stream: DataStream, translate: typeof Translate) => {
  if (stream.value === null) return translate('ui.recover.syncDashboard.noDataYet');
  const day = dayOf(stream);
  return [
    stream.source === 'device'
      ? (stream.deviceName ?? translate('ui.recover.syncDashboard.device'))
      : translate('ui.recover.syncDashboard.manualEntry'),
    stream.key === 'heart_rate' && translate('ui.recover.syncDashboard.resting'),
    isOfToday(stream)
      ? translate('ui.recover.syncDashboard.today')
      : day && formatShortDate(`${day}T12:00:00`),
  ]
    .filter(Boolean)
    .join(' · ');
};
