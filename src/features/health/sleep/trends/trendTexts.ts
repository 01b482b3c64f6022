import { type TextKey, type translate as Translate, translate } from '../../../../i18n/translate';
import { type StressWord, stressWord } from '../../../../lib/health/stressWord';
import type { IconName } from '../../../../ui/Icon';
import { themed } from '../../../../ui/theme/theme';
import { hm } from '../statistics/durations';
import type { PeriodStat, Picker } from '../statistics/periods';

export type TrendMetric = {
  key: 'recovery' | 'sleep' | 'hrv' | 'rhr' | 'stress';
  labelKey: TextKey;
  icon: IconName;
  color: string;
  pick: Picker;
  /** Writes the mean of a period. */
  format: (average: number) => string;
};

const STRESS: Record<StressWord, TextKey> = {
  low: 'ui.recover.recover.stressLow',
  moderate: 'ui.recover.recover.stressModerate',
  high: 'ui.recover.recover.stressHigh',
};

export const useTrendMetrics = themed((colors): TrendMetric[] => [
  {
    key: 'recovery',
    labelKey: 'ui.recover.recoverySections.metricRecovery',
    icon: 'heart-pulse',
    color: colors.accent,
    pick: (item) => item.recoveryScore,
    format: (score) => `${Math.round(score)}/100`,
  },
  {
    key: 'sleep',
    labelKey: 'ui.recover.recoverySections.metricSleep',
    icon: 'moon',
    color: colors.aiAccent,
    pick: (item) => item.sleepHours,
    format: (hours) => hm(hours * 60),
  },
  {
    key: 'hrv',
    labelKey: 'ui.recover.recoverySections.metricHrv',
    icon: 'activity',
    color: colors.cyan,
    pick: (item) => item.hrvMs,
    format: (ms) => `${Math.round(ms)} ms`,
  },
  {
    key: 'rhr',
    labelKey: 'ui.recover.recoverySections.metricRhr',
    icon: 'heart',
    color: colors.danger,
    pick: (item) => item.restingHeartRate,
    format: (beats) => `${Math.round(beats)} bpm`,
  },
  {
    key: 'stress',
    labelKey: 'ui.recover.recoverySections.metricStress',
    icon: 'brain',
    color: colors.warning,
    pick: (item) => item.stressScore,
    format: (score) => `${Math.round(score)} · ${translate(STRESS[stressWord(score)]).toLowerCase()}`,
  },
]);

/** The arrow says where the figure went, not whether that is good. */
export const changeText = (
  stat: PeriodStat | null,
  period: 'week' | '30 days',
  translate: typeof Translate,
) => {
  if (stat?.changePct == null) return null;
  const { changePct } = stat;
  const isWeek = period === 'week';
  if (changePct === 0) {
    return translate(
      isWeek ? 'ui.recover.recoverySections.sameAsLastWeek' : 'ui.recover.recoverySections.sameAsLast30Days',
    );
  }
  return translate(
    isWeek
      ? 'ui.recover.recoverySections.changeVsLastWeek'
      : 'ui.recover.recoverySections.changeVsLast30Days',
    { arrow: changePct > 0 ? '▲' : '▼', pct: Math.abs(changePct) },
  );
};
