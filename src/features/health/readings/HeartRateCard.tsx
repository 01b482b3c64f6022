import { StyleSheet } from 'react-native';
import type { HealthDashboard, HeartRateDay } from '../../../api/health/healthMetrics';
import type { translate as Translate } from '../../../i18n/translate';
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
  const facts = heartRate ? factsOf(heartRate, translate) : [];
  const figures = [`${beats} bpm`, ...facts.map(({ label, value }) => `${label} ${value}`)];
  return (
    <CardButton label={title} spokenHint={beats == null ? undefined : figures.join(', ')} onPress={onOpen}>
      <CardHeader badge={<ReadingBadge icon="heart" color={HEART_RED} />} title={title} opens />
      {heartRate ? (
        <>
          <HeartHeadline beats={beats ?? '—'} day={heartRate} today={today} />
          {!!heartRate.hourly?.length && <HeartDayChart hourly={heartRate.hourly} height={70} />}
          <Facts>
            {facts.map((fact) => (
              <Fact key={fact.label} valueFirst {...fact} />
            ))}
          </Facts>
        </>
      ) : (
        <Text style={styles.note}>{translate('ui.recover.health.wearToMeasure')}</Text>
      )}
    </CardButton>
  );
}

const beatsOf = ({ latest, avg, resting }: HeartRateDay) => latest ?? avg ?? resting ?? null;

const factsOf = ({ resting, avg, min, max }: HeartRateDay, translate: typeof Translate) => [
  { label: translate('ui.recover.health.resting'), value: String(resting ?? '—') },
  { label: translate('ui.recover.health.average'), value: String(avg ?? '—') },
  {
    label: translate('ui.recover.health.range'),
    value: min != null && max != null ? `${min}–${max}` : '—',
  },
];

const useStyles = themed((colors) =>
  StyleSheet.create({ note: { ...typography.meta, color: colors.textMuted } }),
);
