import { StyleSheet, View } from 'react-native';
import type { HeartRateDay } from '../../../api/health/healthMetrics';
import { useTranslate } from '../../../i18n/useTranslate';
import { Text } from '../../../ui/text/Text';
import { spacing, themed, typography } from '../../../ui/theme/theme';
import { dayLabel, timeLabel } from './dayLabel';

type HeartHeadlineProps = { beats: number | string | null | undefined; day: HeartRateDay; today: string };

/** A heart rate, with the day and the time of its latest reading. */
export function HeartHeadline({ beats, day: { date, latestAt }, today }: HeartHeadlineProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const measured = [dayLabel(date, today, translate), latestAt && timeLabel(latestAt)];
  return (
    <View style={styles.line}>
      <Text style={styles.beats}>
        {beats} <Text style={styles.unit}>bpm</Text>
      </Text>
      <Text style={styles.measured}>{measured.filter(Boolean).join(' ')}</Text>
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', gap: spacing.sm },
    beats: { ...typography.display, flexGrow: 1, fontVariant: ['tabular-nums'], color: colors.textPrimary },
    unit: { ...typography.bodySmall, color: colors.textSecondary },
    measured: { ...typography.meta, color: colors.textMuted },
  }),
);
