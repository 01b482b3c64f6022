import { StyleSheet } from 'react-native';
import type { RecoveryTrendItem } from '../../../api/health/recovery';
import { useTranslate } from '../../../i18n/useTranslate';
import { useChartWidth } from '../../../ui/charts/useChartWidth';
import { Text } from '../../../ui/text/Text';
import { themed, typography } from '../../../ui/theme/theme';
import { Fact, Facts } from '../cards/Facts';
import { SleepWindowChart } from './charts/SleepWindowChart';
import { SleepCard } from './SleepCard';
import { axisLabel, type SleepWindow } from './sleepWindow';
import { bedMinutes, clockText, consistency, NOON, wakeMinutes, withBedTimes } from './statistics/bedTimes';

type SleepConsistencyCardProps = {
  items: RecoveryTrendItem[];
  /** Those that are drawn. */
  nights: RecoveryTrendItem[];
  window: SleepWindow;
  today: string;
};

export function SleepConsistencyCard({ items, nights, window, today }: SleepConsistencyCardProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const width = useChartWidth();
  const habit = consistency(items, today, Number(window));
  const spread = (min: number) => translate('ui.recover.sleep.spreadMin', { min });
  return (
    <SleepCard
      title={translate('ui.recover.sleep.sleepConsistency')}
      note={translate('ui.recover.sleep.consistencyExplainer')}
    >
      {habit ? (
        <>
          <Text style={styles.label}>{habit.label}</Text>
          <Facts>
            <Fact
              label={translate('ui.recover.sleep.usualBedtime')}
              value={clockText(habit.avgBedMin + NOON)}
              note={spread(habit.bedtimeSpreadMin)}
            />
            <Fact
              label={translate('ui.recover.sleep.usualWakeTime')}
              value={clockText(habit.avgWakeMin)}
              note={spread(habit.wakeSpreadMin)}
            />
          </Facts>
        </>
      ) : (
        <Text style={styles.missing}>{translate('ui.recover.sleep.consistencyNeedsData')}</Text>
      )}
      <SleepWindowChart
        nights={withBedTimes(nights).map(({ date, sleepStart, sleepEnd }, index) => ({
          label: axisLabel(date, index, window),
          bedMin: bedMinutes(sleepStart),
          wakeMin: wakeMinutes(sleepEnd),
        }))}
        width={width}
      />
    </SleepCard>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    label: { ...typography.h3, color: colors.textPrimary },
    missing: { ...typography.bodySmall, color: colors.textSecondary },
  }),
);
