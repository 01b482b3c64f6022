import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../../i18n/useTranslate';
import type { WeightUnit } from '../../../../lib/measures/weight';
import { Card } from '../../../../ui/cards/Card';
import { Grid } from '../../../../ui/layout/Grid';
import { FittedText } from '../../../../ui/text/FittedText';
import { fonts, themed, typography, useTheme } from '../../../../ui/theme/theme';
import { groupedVolume } from './historyItems';
import type { MonthStats } from './historyMonth';

export function MonthFigures({ stats, unit }: { stats: MonthStats; unit: WeightUnit }) {
  const { colors } = useTheme();
  const translate = useTranslate();
  const { workouts, volumeKg, consistency } = stats;
  return (
    <Card>
      {/* Else the weight of a month would be cut. */}
      <Grid minItemWidth={70}>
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
      </Grid>
    </Card>
  );
}

function Stat({ label, value, color }: { label: string; value: string; color?: string }) {
  const styles = useStyles();
  return (
    <View style={styles.stat}>
      <FittedText maxFontSizeMultiplier={1.2} style={styles.label}>
        {label}
      </FittedText>
      <FittedText style={[styles.value, !!color && { color }]}>{value}</FittedText>
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    stat: { gap: 2 },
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
