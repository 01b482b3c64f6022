import type { Readiness } from '../../../api/health/recovery';
import type { NextWorkout } from '../../../api/training/plans';
import { translate } from '../../../i18n/translate';

const sleepText = (hours: number) => {
  const minutes = Math.round(hours * 60);
  return translate('ui.today.today.sleepDuration', {
    hours: Math.floor(minutes / 60),
    minutes: String(minutes % 60).padStart(2, '0'),
  });
};

const sorenessText = (soreness: number) => {
  if (soreness <= 2) return translate('ui.today.today.sorenessLow');
  return soreness === 3
    ? translate('ui.today.today.sorenessModerate')
    : translate('ui.today.today.sorenessHigh');
};

/** Last night and this morning in one line, with only what is known. */
export const recoveryDetails = ({
  sleepHours,
  hrvMs,
  restingHeartRate,
  soreness,
}: NonNullable<Readiness['metrics']> = {}) =>
  [
    sleepHours != null && translate('ui.today.today.sleepLine', { value: sleepText(sleepHours) }),
    hrvMs != null && translate('ui.today.today.hrvLine', { value: Math.round(hrvMs) }),
    restingHeartRate != null && translate('ui.today.today.restingHrLine', { value: restingHeartRate }),
    soreness != null && translate('ui.today.today.sorenessLine', { level: sorenessText(soreness) }),
  ]
    .filter(Boolean)
    .join(' · ');

export const workoutSuitsRecovery = (
  readiness: Readiness | undefined,
  workout: NextWorkout['workout'] | undefined,
) => {
  if (!workout || readiness?.score == null) return false;
  return readiness.band === 'ready' || (readiness.band === 'moderate' && workout.intensity !== 'advanced');
};
