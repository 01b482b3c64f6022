import { StyleSheet, View } from 'react-native';
import type { HealthDashboard, HeartRateDay } from '../../../api/healthMetrics';
import { useTranslate } from '../../../i18n/useTranslate';
import { Icon } from '../../../ui/Icon';
import { Text } from '../../../ui/Text';
import { spacing, themed, typography, useTheme } from '../../../ui/theme';
import { CardButton } from '../CardButton';
import { Fact, Facts } from '../Facts';
import { measuredAt } from './dayLabel';
import { HeartDayChart } from './HourlyHeartChart';
import { HEART_RED } from './heartRed';
import { ReadingBadge } from './ReadingBadge';

type HeartRateCardProps = { data: HealthDashboard; today: string; onOpen: () => void };

export function HeartRateCard({ data: { heartRate }, today, onOpen }: HeartRateCardProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  return (
    <CardButton label={translate('ui.recover.health.heartRate')} onPress={onOpen}>
      <View style={styles.header}>
        <ReadingBadge icon="heart" color={HEART_RED} />
        <Text role="heading" aria-level={2} style={styles.title}>
          {translate('ui.recover.health.heartRate')}
        </Text>
        <Icon name="chevron-right" size={18} color={colors.textMuted} />
      </View>
      {heartRate ? (
        <HeartRate day={heartRate} today={today} />
      ) : (
        <Text style={styles.note}>{translate('ui.recover.health.wearToMeasure')}</Text>
      )}
    </CardButton>
  );
}

function HeartRate({ day, today }: { day: HeartRateDay; today: string }) {
  const styles = useStyles();
  const translate = useTranslate();
  const { latest, avg, resting, min, max, hourly = [] } = day;
  return (
    <>
      <View style={styles.headline}>
        <Text style={styles.beats}>
          {latest ?? avg ?? resting ?? '—'} <Text style={styles.unit}>bpm</Text>
        </Text>
        <Text style={styles.when}>{measuredAt(day, today, translate)}</Text>
      </View>
      {hourly.length > 0 && <HeartDayChart hourly={hourly} height={70} />}
      <Facts>
        <Fact valueFirst label={translate('ui.recover.health.resting')} value={String(resting ?? '—')} />
        <Fact valueFirst label={translate('ui.recover.health.average')} value={String(avg ?? '—')} />
        <Fact
          valueFirst
          label={translate('ui.recover.health.range')}
          value={min != null && max != null ? `${min}–${max}` : '—'}
        />
      </Facts>
    </>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    header: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
    title: { ...typography.h3, flex: 1, color: colors.textPrimary },
    headline: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', gap: spacing.sm },
    beats: {
      ...typography.display,
      flexGrow: 1,
      fontVariant: ['tabular-nums'],
      color: colors.textPrimary,
    },
    unit: { ...typography.bodySmall, color: colors.textSecondary },
    when: { ...typography.meta, color: colors.textMuted },
    note: { ...typography.meta, color: colors.textMuted },
  }),
);
