import { StyleSheet } from 'react-native';
import type { HealthDashboard, HeartRateDay } from '../../../api/health/healthMetrics';
import { useTranslate } from '../../../i18n/useTranslate';
import { CardButton } from '../../../ui/cards/CardButton';
import { CardHeader } from '../../../ui/cards/CardHeader';
import { Text } from '../../../ui/text/Text';
import { themed, typography } from '../../../ui/theme/theme';
import { Fact, Facts } from '../cards/Facts';
import { HeartHeadline } from './HeartHeadline';
import { HeartDayChart } from './HourlyHeartChart';
import { HEART_RED } from './heartRed';
import { ReadingBadge } from './ReadingBadge';

type HeartRateCardProps = { data: HealthDashboard; today: string; onOpen: () => void };

export function HeartRateCard({ data: { heartRate }, today, onOpen }: HeartRateCardProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const title = translate('ui.recover.health.heartRate');
  const beats = heartRate && beatsOf(heartRate);
  return (
    <CardButton label={title} spokenHint={beats == null ? undefined : `${beats} bpm`} onPress={onOpen}>
      <CardHeader badge={<ReadingBadge icon="heart" color={HEART_RED} />} title={title} opens />
      {heartRate ? (
        <HeartRate day={heartRate} today={today} />
      ) : (
        <Text style={styles.note}>{translate('ui.recover.health.wearToMeasure')}</Text>
      )}
    </CardButton>
  );
}

const beatsOf = ({ latest, avg, resting }: HeartRateDay) => latest ?? avg ?? resting ?? null;

function HeartRate({ day, today }: { day: HeartRateDay; today: string }) {
  const translate = useTranslate();
  const { avg, resting, min, max, hourly = [] } = day;
  return (
    <>
      <HeartHeadline beats={beatsOf(day) ?? '—'} day={day} today={today} />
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
  StyleSheet.create({ note: { ...typography.meta, color: colors.textMuted } }),
);
