import { StyleSheet, View } from 'react-native';
import type { Macros } from '../../../api/nutrition/mealLogs';
import type { NormalizedNutritionTargets } from '../../../api/nutrition/normalizeNutritionTargets';
import { useTranslate } from '../../../i18n/useTranslate';
import { formatNumber } from '../../../lib/formatNumber';
import { Card } from '../../../ui/cards/Card';
import { ProgressRing } from '../../../ui/charts/ProgressRing';
import { Icon } from '../../../ui/Icon';
import { FittedText } from '../../../ui/text/FittedText';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, spacing, themed, typography, useTheme } from '../../../ui/theme/theme';
import { MacroBar } from '../MacroBar';
import type { ComplianceBand } from './compliance';
import { complianceColor, complianceSoft, complianceTextColor } from './complianceLook';
import { dayStatus } from './dayStatus';

const MACROS = [
  { figure: 'proteinG', label: 'ui.components.nutritionBreakdown.protein', color: 'dataProtein' },
  { figure: 'carbsG', label: 'ui.fuel.fuel.carbs', color: 'dataCarbs' },
  { figure: 'fatG', label: 'ui.components.nutritionBreakdown.fat', color: 'dataFat' },
] as const;

/** Too little to be seen would pass for nothing. */
const LEAST_PERCENT = 3;

const percentOf = (value: number, target: number) =>
  Math.max(target > 0 ? (value / target) * 100 : 0, value > 0 ? LEAST_PERCENT : 0);

type DaySummaryCardProps = {
  totals: Macros;
  targets: NormalizedNutritionTargets;
  compliance: ComplianceBand;
};

export function DaySummaryCard({ totals, targets, compliance }: DaySummaryCardProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const status = dayStatus(totals.calories, targets.calories, compliance);
  const textColor = complianceTextColor(compliance, colors);
  return (
    <Card style={styles.card}>
      <View style={styles.figures}>
        <ProgressRing
          progress={targets.calories > 0 ? totals.calories / targets.calories : 0}
          size={112}
          strokeWidth={10}
          color={complianceColor(compliance, colors)}
          trackColor={colors.surfaceHigh}
        >
          <View style={styles.inRing}>
            <FittedText maxFontSizeMultiplier={1.2} style={styles.calories}>
              {formatNumber(totals.calories)}
            </FittedText>
            <Text numberOfLines={2} maxFontSizeMultiplier={1.2} style={styles.target}>
              {translate('ui.fuel.nutritionCalendar.ofTargetKcal', {
                target: formatNumber(targets.calories),
              })}
            </Text>
          </View>
        </ProgressRing>
        <View style={styles.macros}>
          {MACROS.map(({ figure, label, color }) => (
            <MacroBar
              key={figure}
              label={translate(label)}
              grams={translate('ui.fuel.nutritionCalendar.macroOfTarget', {
                value: Math.round(totals[figure]),
                target: targets[figure],
              })}
              percent={percentOf(totals[figure], targets[figure])}
              color={colors[color]}
            />
          ))}
        </View>
      </View>
      <View style={[styles.status, { backgroundColor: complianceSoft(compliance, colors) }]}>
        <Icon name={status.icon} size={18} color={textColor} />
        <Text style={[styles.statusText, { color: textColor }]}>{translate(status.text, status.values)}</Text>
      </View>
    </Card>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: spacing.md },
    figures: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing.md },
    inRing: { width: 72, alignItems: 'center' },
    calories: { fontFamily: fonts.displayBold, fontSize: 22, lineHeight: 28, color: colors.textPrimary },
    target: { ...typography.meta, lineHeight: 16, textAlign: 'center', color: colors.textSecondary },
    macros: { flex: 1, minWidth: 160, gap: 12 },
    status: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.sm,
      padding: 12,
      borderRadius: radius.md,
    },
    statusText: { ...typography.label, flex: 1 },
  }),
);
