import type { Activity, ActivityKind } from '../../api/activity/activities';
import { translate } from '../../i18n/translate';
import { formatMmSs } from '../../lib/dates/clockTimes';
import { formatShortDate } from '../../lib/dates/formatShortDate';
import { type DisplayUnits, kmToMi, miToKm } from '../../lib/measures/measures';

type DistanceUnit = DisplayUnits['distance'];

const NONE = '-';

const twoDigits = (value: number) => String(value).padStart(2, '0');

export const formatDateTime = (time: Date | string) =>
  formatShortDate(time, { hour: 'numeric', minute: '2-digit' });

/** 754 seconds are 12:34, an hour 1:00:00. */
export const formatDuration = (seconds: number): string => {
  const whole = Math.max(0, Math.floor(seconds));
  const hours = Math.floor(whole / 3600);
  const minutes = Math.floor((whole % 3600) / 60);
  const rest = twoDigits(whole % 60);
  return hours ? `${hours}:${twoDigits(minutes)}:${rest}` : `${minutes}:${rest}`;
};

export const formatPace = (secPerKm: number | null | undefined, unit: DistanceUnit = 'km'): string => {
  if (secPerKm === null || secPerKm === undefined) return NONE;
  return `${formatMmSs(unit === 'mi' ? miToKm(secPerKm) : secPerKm)} /${unit}`;
};

export const formatSpeed = (kmh: number | null | undefined, unit: DistanceUnit = 'km'): string => {
  if (kmh === null || kmh === undefined) return NONE;
  return unit === 'mi' ? `${kmToMi(kmh).toFixed(1)} mph` : `${kmh.toFixed(1)} km/h`;
};

/** Runners think in pace, riders in speed. */
export const formatRate = (
  { kind, avgPaceSecPerKm, avgSpeedKmh }: Pick<Activity, 'kind' | 'avgPaceSecPerKm' | 'avgSpeedKmh'>,
  unit: DistanceUnit = 'km',
): string => (kind === 'run' ? formatPace(avgPaceSecPerKm, unit) : formatSpeed(avgSpeedKmh, unit));

/** The number of a text such as "5:30 /km", and what stands behind it. */
export const numberAndUnit = (text: string): [number: string, unit: string] => {
  const [number = '', ...unit] = text.split(' ');
  return [number, unit.join(' ')];
};

export const kindLabel = (kind: ActivityKind): string =>
  translate(kind === 'run' ? 'ui.lib.activityFormat.run' : 'ui.lib.activityFormat.ride');
