import { StyleSheet } from 'react-native';
import type { HeartRateDay } from '../../../../api/health/healthMetrics';
import { useTranslate } from '../../../../i18n/useTranslate';
import { Card } from '../../../../ui/cards/Card';
import { Text } from '../../../../ui/text/Text';
import { themed, typography } from '../../../../ui/theme/theme';
import { useLocalDate } from '../../../../ui/time/useLocalDate';
import { HeartHeadline } from '../HeartHeadline';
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
            <HeartHeadline beats={day.latest ?? day.avg} day={day} today={today} />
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
    note: { ...typography.meta, color: colors.textMuted },
  }),
);
