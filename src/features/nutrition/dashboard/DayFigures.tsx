import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import { type Macros, type MealLog, todayMealLogsQuery } from '../../../api/nutrition/mealLogs';
import type { NormalizedNutritionTargets } from '../../../api/nutrition/normalizeNutritionTargets';
import { nutritionTargetsQuery } from '../../../api/nutrition/nutritionTargets';
import { useNutritionTargets } from '../../../api/nutrition/useNutritionTargets';
import { useTranslate } from '../../../i18n/useTranslate';
import { formatNumber } from '../../../lib/formatNumber';
import { roundToHundredths } from '../../../lib/roundToHundredths';
import { ProgressRing } from '../../../ui/charts/ProgressRing';
import { SkeletonCard } from '../../../ui/screen/SkeletonCard';
import { Text } from '../../../ui/text/Text';
import { fonts, spacing, themed, typography, useTheme } from '../../../ui/theme/theme';
import { MacroBar } from '../MacroBar';
import { TargetsNote } from '../TargetsNote';

const MACROS = [
  { figure: 'proteinG', label: 'ui.fuel.fuel.protein', color: 'accent' },
  { figure: 'carbsG', label: 'ui.fuel.fuel.carbs', color: 'success' },
  { figure: 'fatG', label: 'ui.fuel.fuel.fat', color: 'aiAccent' },
] as const;

const FIGURES = ['calories', 'proteinG', 'carbsG', 'fatG'] as const satisfies (keyof Macros)[];

/** To two decimals. */
const eatenIn = (meals: readonly MealLog[]) => {
  const [calories, proteinG, carbsG, fatG] = FIGURES.map((figure) =>
    roundToHundredths(meals.reduce((sum, meal) => sum + (meal[figure] ?? 0), 0)),
  ) as [number, number, number, number];
  return { calories, proteinG, carbsG, fatG };
};

/** The day against its targets: what there is still room for. */
export function DayFigures() {
  const { data: meals } = useQuery(todayMealLogsQuery());
  const { isPending } = useQuery(nutritionTargetsQuery());
  // Not in `Figures`: what comes and goes with `isPending` would ask for a lost answer without end.
  const targets = useNutritionTargets();
  return meals && !isPending ? <Figures meals={meals} targets={targets} /> : <SkeletonCard lines={4} />;
}

type FiguresProps = { meals: MealLog[]; targets: Readonly<NormalizedNutritionTargets> };

function Figures({ meals, targets }: FiguresProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const eaten = eatenIn(meals);
  const left = roundToHundredths(Math.max(0, targets.calories - eaten.calories));
  return (
    <View style={styles.block}>
      <View style={styles.total}>
        <Text style={styles.totalLabel}>{translate('ui.fuel.fuel.dailyTotal')}</Text>
        <Text style={styles.totalValue}>
          {translate('ui.fuel.fuel.kcalOfTarget', {
            value: formatNumber(eaten.calories),
            target: formatNumber(roundToHundredths(targets.calories)),
          })}
        </Text>
      </View>
      <View style={styles.figures}>
        <ProgressRing
          size={112}
          strokeWidth={9}
          progress={eaten.calories / targets.calories}
          trackColor={colors.surfaceHigh}
        >
          <Text maxFontSizeMultiplier={1.2} style={styles.left}>
            {formatNumber(left)}
          </Text>
          <Text maxFontSizeMultiplier={1.2} style={styles.leftUnit}>
            {translate('ui.fuel.fuel.kcalLeft')}
          </Text>
        </ProgressRing>
        <View style={styles.macros}>
          {MACROS.map(({ figure, label, color }) => {
            const [value, target] = [eaten[figure], targets[figure]];
            return (
              <MacroBar
                key={figure}
                label={translate(label)}
                grams={translate('ui.fuel.fuel.macroValue', { value, target: roundToHundredths(target) })}
                // Nothing of nothing is an empty bar.
                percent={value > 0 ? Math.round((value / target) * 100) : 0}
                color={colors[color]}
              />
            );
          })}
        </View>
      </View>
      <TargetsNote targets={targets} />
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    block: { gap: spacing.md },
    total: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: spacing.md },
    totalLabel: { ...typography.label, lineHeight: 24, color: colors.textSecondary },
    totalValue: { fontFamily: fonts.bodyBold, fontSize: 16, lineHeight: 24, color: colors.accentText },
    figures: { flexDirection: 'row', alignItems: 'center', gap: spacing.lg },
    left: { fontFamily: fonts.displayBold, fontSize: 22, lineHeight: 26, color: colors.textPrimary },
    leftUnit: { fontSize: 12, lineHeight: 14, textAlign: 'center', color: colors.textSecondary },
    macros: { flex: 1, gap: 12 },
  }),
);
