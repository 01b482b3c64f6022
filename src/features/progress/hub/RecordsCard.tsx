import { StyleSheet, View } from 'react-native';
import type { ProgressOverview } from '../../../api/progress/progress';
import { useTranslate } from '../../../i18n/useTranslate';
import { Card } from '../../../ui/cards/Card';
import { Pill } from '../../../ui/cards/Pill';
import { Icon } from '../../../ui/Icon';
import { Text } from '../../../ui/text/Text';
import { useListLineLimit } from '../../../ui/theme/textScale';
import { spacing, themed, typography, useTheme } from '../../../ui/theme/theme';
import { useMeasureUnits } from '../../../ui/useMeasureUnits';
import { CardTop } from './CardTop';

const MOST = 5;

/** The heaviest that was ever lifted. */
export function RecordsCard({ records }: { records: ProgressOverview['personalRecords'] }) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const lines = useListLineLimit();
  const { weightText } = useMeasureUnits();
  return (
    <Card style={styles.card}>
      <CardTop title={translate('ui.more.progressOverview.personalRecords')} />
      {records.slice(0, MOST).map(({ exerciseId, exerciseName, bestWeightKg, reps }) => (
        <View key={exerciseId} style={styles.row}>
          <Icon name="dumbbell" size={18} color={colors.accentText} />
          <View style={styles.lines}>
            <Text numberOfLines={lines} style={styles.name}>
              {exerciseName}
            </Text>
            <Text style={styles.record}>
              {reps > 0 ? `${weightText(bestWeightKg)} × ${reps}` : weightText(bestWeightKg)}
            </Text>
          </View>
          <Pill tone="success" label={translate('ui.more.progressOverview.workoutLog')} />
        </View>
      ))}
      {records.length === 0 && (
        <Text style={styles.record}>{translate('ui.more.progressOverview.noPersonalRecords')}</Text>
      )}
    </Card>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: 12 },
    row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
    lines: { flex: 1, minWidth: 0 },
    name: { ...typography.label, color: colors.textPrimary },
    record: { ...typography.bodySmall, color: colors.textSecondary },
  }),
);
