import type { RecoveryEntry } from '../../../api/health/recovery';

/** One entry in a line. */
export const entryFigures = ({ restingHeartRate, sleepHours, hrvMs, energyLevel }: RecoveryEntry) =>
  [
    restingHeartRate != null && `${restingHeartRate}bpm`,
    sleepHours != null && `${sleepHours}h`,
    hrvMs != null && `${hrvMs}ms`,
    energyLevel != null && `E${energyLevel}`,
  ]
    .filter(Boolean)
    .join(' · ') || '—';
