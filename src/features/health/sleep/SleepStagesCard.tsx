import { StyleSheet } from 'react-native';
import type { RecoveryTrendItem } from '../../../api/health/recovery';
import { useTranslate } from '../../../i18n/useTranslate';
import { Text } from '../../../ui/text/Text';
import { themed, typography } from '../../../ui/theme/theme';
import { StageBar, StageLegend } from './charts/SleepStages';
import { nightLabel } from './nightLabel';
import { SleepCard } from './SleepCard';
import { averageStages, lastNight, type SleepStages, stagesOf } from './statistics/nights';

type SleepStagesCardProps = {
  /** Everything known: the last night may lie before the chosen days. */
  items: RecoveryTrendItem[];
  nights: RecoveryTrendItem[];
  today: string;
};

export function SleepStagesCard({ items, nights, today }: SleepStagesCardProps) {
  const translate = useTranslate();
  const latest = lastNight(items);
  const latestStages = latest && stagesOf(latest);
  const average = averageStages(nights);
  return (
    <SleepCard
      title={translate('ui.recover.sleep.sleepStages')}
      note={average ? undefined : translate('ui.recover.sleep.stagesHint')}
    >
      {latestStages && <Stages label={nightLabel(latest.date, today, translate)} stages={latestStages} />}
      {average && (
        <Stages
          label={translate('ui.recover.sleep.averageWithStages', { count: average.nights })}
          stages={average}
        />
      )}
    </SleepCard>
  );
}

function Stages({ label, stages }: { label: string; stages: SleepStages }) {
  const styles = useStyles();
  return (
    <>
      <Text style={styles.label}>{label}</Text>
      <StageBar stages={stages} height={14} />
      <StageLegend stages={stages} />
    </>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({ label: { ...typography.label, color: colors.textSecondary } }),
);
