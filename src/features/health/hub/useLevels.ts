import type { Readiness, RecoverySummary } from '../../../api/health/recovery';
import type { TextKey } from '../../../i18n/translate';
import { themed } from '../../../ui/theme/theme';

export type Level = { label: TextKey; color: string; text: string; fill: string };

const useTones = themed((colors) => ({
  good: { color: colors.success, text: colors.successText, fill: colors.successSoft },
  fair: { color: colors.warning, text: colors.warningText, fill: colors.warningSoft },
  poor: { color: colors.danger, text: colors.dangerText, fill: colors.dangerSoft },
}));

/** None for a band that this app doesn't know. */
export const useBand = (band: Readiness['band']): Level | undefined => {
  const { good, fair, poor } = useTones();
  switch (band) {
    case 'ready':
      return { label: 'ui.recover.recover.bandReady', ...good };
    case 'moderate':
      return { label: 'ui.recover.recover.bandModerate', ...fair };
    case 'rest':
      return { label: 'ui.recover.recover.bandRest', ...poor };
    default:
      return undefined;
  }
};

export const useStressLevel = (stress: RecoverySummary['stress'] | undefined): Level | undefined => {
  const { good, fair, poor } = useTones();
  switch (stress?.level) {
    case 'low':
      return { label: 'ui.recover.recover.stressLow', ...good };
    case 'moderate':
      return { label: 'ui.recover.recover.stressModerate', ...fair };
    case 'high':
      return { label: 'ui.recover.recover.stressHigh', ...poor };
    default:
      return undefined;
  }
};
