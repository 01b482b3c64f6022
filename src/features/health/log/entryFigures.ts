import type { RecoveryEntry } from '../../../api/health/recovery';
import { activeLanguage, translate } from '../../../i18n/translate';

/** English has a letter for it that only English readers know. */
const energyText = (level: number) =>
  activeLanguage() === 'en' ? `E${level}` : `${translate('recover.metrics.energy')} ${level}`;

/** One entry in a line. */
export const entryFigures = ({ restingHeartRate, sleepHours, hrvMs, energyLevel }: RecoveryEntry) =>
  [
    restingHeartRate != null && `${restingHeartRate}bpm`,
    sleepHours != null && `${sleepHours}h`,
    hrvMs != null && `${hrvMs}ms`,
    energyLevel != null && energyText(energyLevel),
  ]
    .filter(Boolean)
    .join(' · ') || '—';
