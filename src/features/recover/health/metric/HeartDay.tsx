import { StyleSheet, View } from 'react-native';
import type { HeartRateDay } from '../../../../api/healthMetrics';
import { useTranslate } from '../../../../i18n/useTranslate';
import { Card } from '../../../../ui/cards/Card';
import { Text } from '../../../../ui/Text';
import { spacing, themed, typography } from '../../../../ui/theme';
import { useLocalDate } from '../../../../ui/useLocalDate';
import { measuredAt } from '../dayLabel';
import { HeartDayChart } from '../HourlyHeartChart';
import { FactsCard } from './FactsCard';

const inBeats = (beats: number | string | null | undefined) => (beats == null ? '—' : `${beats} bpm`);

/** Today's heart rate, hour by hour. */
export function HeartDay({ day }: { day: HeartRateDay | null }) {
  const styles = useStyles();
  const translate = useTranslate();
  const today = useLocalDate();
  return (
    <>
      <Card style={styles.card}>
        {day?.hourly?.length ? (
          <>
            <View style={styles.headline}>
              <Text style={styles.beats}>
                {day.latest ?? day.avg} <Text style={styles.unit}>bpm</Text>
              </Text>
              <Text style={styles.note}>{measuredAt(day, today, translate)}</Text>
            </View>
            <HeartDayChart hourly={day.hourly} height={180} />
          </>
        ) : (
          <Text style={styles.note}>{translate('ui.recover.health.noDayReadings')}</Text>
        )}
      </Card>
      {day && (
        <FactsCard
          title={translate('ui.recover.health.dailySummary')}
          facts={[
            {
              label: translate('ui.recover.health.range'),
              value: inBeats(day.min != null && day.max != null ? `${day.min}–${day.max}` : null),
            },
            { label: translate('ui.recover.health.average'), value: inBeats(day.avg) },
            { label: translate('ui.recover.health.resting'), value: inBeats(day.resting) },
          ]}
        />
      )}
    </>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: 12 },
    headline: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', gap: spacing.sm },
    beats: { ...typography.display, flexGrow: 1, fontVariant: ['tabular-nums'], color: colors.textPrimary },
    unit: { ...typography.bodySmall, color: colors.textSecondary },
    note: { ...typography.meta, color: colors.textMuted },
  }),
);
