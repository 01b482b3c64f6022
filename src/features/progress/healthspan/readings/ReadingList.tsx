import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import { shouldShowError } from '../../../../api/cache/shouldShowError';
import {
  type HealthReading,
  type HealthReadingKind,
  healthReadingsQuery,
} from '../../../../api/progress/healthspan';
import { useTranslate } from '../../../../i18n/useTranslate';
import { Pill } from '../../../../ui/cards/Pill';
import { ErrorState } from '../../../../ui/screen/ErrorState';
import { SkeletonCard } from '../../../../ui/screen/SkeletonCard';
import { RowGroup } from '../../../../ui/settings/plain/RowGroup';
import { Text } from '../../../../ui/text/Text';
import { spacing, themed, typography } from '../../../../ui/theme/theme';
import { readingTime } from './readingTime';

export function ReadingList({ kind }: { kind: HealthReadingKind }) {
  const styles = useStyles();
  const translate = useTranslate();
  const answer = useQuery(healthReadingsQuery(kind));
  const { data, refetch } = answer;
  if (shouldShowError(answer)) {
    return <ErrorState message={translate('ui.progress.healthReadings.loadError')} onRetry={refetch} />;
  }
  if (!data) return <SkeletonCard lines={3} />;
  if (!data.length) return <Text style={styles.note}>{translate('ui.progress.healthReadings.empty')}</Text>;
  return (
    <RowGroup>
      {data.map((reading) => (
        <ReadingRow key={reading.id} reading={reading} />
      ))}
    </RowGroup>
  );
}

function ReadingRow({ reading }: { reading: HealthReading }) {
  const styles = useStyles();
  const translate = useTranslate();
  const { kind, systolic, diastolic, vo2max, source, deviceName } = reading;
  const [value, unit] = kind === 'vo2max' ? [vo2max, 'mL/kg/min'] : [`${systolic}/${diastolic}`, 'mmHg'];
  const device = deviceName || translate('ui.progress.healthReadings.sourceDevice');
  return (
    <View style={styles.row}>
      <View style={styles.lines}>
        <Text style={styles.value}>
          {value}
          <Text style={styles.unit}> {unit}</Text>
        </Text>
        <Text style={styles.note}>{readingTime(reading)}</Text>
      </View>
      <View style={styles.source}>
        <Pill label={source === 'device' ? device : translate('ui.progress.healthReadings.sourceYou')} />
      </View>
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    row: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'center',
      gap: spacing.sm,
      paddingVertical: 10,
      paddingHorizontal: spacing.md,
    },
    lines: { flexGrow: 1, flexShrink: 0 },
    value: { ...typography.h2, fontVariant: ['tabular-nums'], color: colors.textPrimary },
    unit: { ...typography.meta, color: colors.textSecondary },
    note: { ...typography.meta, color: colors.textMuted },
    // The name of a device may be long.
    source: { flexShrink: 1 },
  }),
);
