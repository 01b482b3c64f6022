import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../../i18n/useTranslate';
import type { WeightUnit } from '../../../../lib/measures/weight';
import { Card } from '../../../../ui/cards/Card';
import { FittedText } from '../../../../ui/text/FittedText';
import { useTextScale } from '../../../../ui/theme/textScale';
import { fonts, spacing, themed, typography, useTheme } from '../../../../ui/theme/theme';
import { groupedVolume } from './historyItems';
import type { MonthStats } from './historyMonth';

export function MonthFigures({ stats, unit }: { stats: MonthStats; unit: WeightUnit }) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const { workouts, volumeKg, consistency } = stats;
  return (
    <Card style={styles.card}>
      <Stat label={translate('ui.train.workoutHistory.statWorkouts')} value={String(workouts)} />
      <Stat
        label={translate('ui.train.workoutHistory.statVolume')}
        value={`${groupedVolume(volumeKg, unit)} ${unit}`}
      />
      <Stat
        label={translate('ui.train.workoutHistory.statConsistency')}
        value={consistency === null ? '-' : `${consistency}%`}
        color={colors.successText}
      />
    </Card>
  );
}

function Stat({ label, value, color }: { label: string; value: string; color?: string }) {
  const styles = useStyles();
  const flexBasis = NARROWEST * useTextScale();
  return (
    <View style={[styles.stat, { flexBasis }]}>
      <FittedText maxFontSizeMultiplier={1.2} style={styles.label}>
        {label}
      </FittedText>
      <FittedText style={[styles.value, !!color && { color }]}>{value}</FittedText>
    </View>
  );
}

/** Else the weight of a month would be cut. */
const NARROWEST = 70;

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
    stat: { flexGrow: 1, gap: 2 },
    label: { ...typography.caption, fontSize: 12, letterSpacing: 0.2, color: colors.textMuted },
    value: {
      fontFamily: fonts.bodyBold,
      fontSize: 18,
      lineHeight: 24,
      fontVariant: ['tabular-nums'],
      color: colors.textPrimary,
    },
  }),
);
