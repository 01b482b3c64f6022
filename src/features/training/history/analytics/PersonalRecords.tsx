import { StyleSheet, View } from 'react-native';
import type { TrainingAnalytics } from '../../../../api/training/analytics';
import { dateLocale } from '../../../../i18n/translate';
import { useTranslate } from '../../../../i18n/useTranslate';
import { formatDate } from '../../../../lib/dates/formatDate';
import { kgToDisplay, type WeightUnit } from '../../../../lib/measures/weight';
import { exerciseWord } from '../../../../lib/training/exerciseWords';
import { Card } from '../../../../ui/cards/Card';
import { Heading } from '../../../../ui/text/Heading';
import { Text } from '../../../../ui/text/Text';
import { fonts, spacing, themed, typography } from '../../../../ui/theme/theme';

const MOST = 8;

const fmtDate = (time: string) =>
  formatDate(time, dateLocale(), { month: 'short', day: 'numeric', year: 'numeric' });

type PersonalRecordsProps = { records: TrainingAnalytics['personalRecords']; unit: WeightUnit };

export function PersonalRecords({ records, unit }: PersonalRecordsProps) {
  const styles = useStyles();
  const translate = useTranslate();
  return (
    <View style={styles.section}>
      <Heading>{translate('ui.train.trainingAnalytics.prHeading')}</Heading>
      <Card style={styles.card}>
        {records
          .slice(0, MOST)
          .map(({ exerciseId, exerciseName, muscleGroup, achievedAt, weightKg, reps }) => (
            <View key={exerciseId} style={styles.row}>
              <View style={styles.lines}>
                <Text style={styles.name}>{exerciseName}</Text>
                <Text style={styles.meta}>{`${exerciseWord(muscleGroup)} · ${fmtDate(achievedAt)}`}</Text>
              </View>
              <Text style={styles.value}>{`${kgToDisplay(weightKg, unit)}${unit} x ${reps}`}</Text>
            </View>
          ))}
      </Card>
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    section: { gap: spacing.sm },
    card: { gap: spacing.md },
    row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
    lines: { flex: 1 },
    name: { ...typography.label, color: colors.textPrimary },
    meta: { ...typography.meta, color: colors.textSecondary },
    value: { fontFamily: fonts.bodySemi, fontVariant: ['tabular-nums'], color: colors.textPrimary },
  }),
);
