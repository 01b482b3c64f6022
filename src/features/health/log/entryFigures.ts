import type { RecoveryEntry } from '../../../api/health/recovery';
import { translate } from '../../../i18n/translate';

/** One entry in a line. */
export const entryFigures = ({ restingHeartRate, sleepHours, hrvMs, energyLevel }: RecoveryEntry) =>
  [
    restingHeartRate != null && `${restingHeartRate}bpm`,
    sleepHours != null && `${sleepHours}h`,
    hrvMs != null && `${hrvMs}ms`,
    energyLevel != null && `${translate('recover.metrics.energy')} ${energyLevel}`,
  ]
    .filter(Boolean)
    .join(' · ') || '—';
