import { StyleSheet, View } from 'react-native';
import type { Macros } from '../../../api/nutrition/mealLogs';
import { useTranslate } from '../../../i18n/useTranslate';
import { roundToHundredths } from '../../../lib/roundToHundredths';
import { spokenLabelProps } from '../../../ui/text/spokenLabelProps';
import { Text } from '../../../ui/text/Text';
import { radius, spacing, themed, typography, useTheme } from '../../../ui/theme/theme';
import { formatNutrientAmount } from './nutrientMaths';

const MACROS = [
  {
    field: 'proteinG',
    kcalPerGram: 4,
    color: 'dataProtein',
    labelKey: 'ui.components.nutritionBreakdown.protein',
  },
  { field: 'carbsG', kcalPerGram: 4, color: 'dataCarbs', labelKey: 'ui.components.nutritionBreakdown.carbs' },
  { field: 'fatG', kcalPerGram: 9, color: 'dataFat', labelKey: 'ui.components.nutritionBreakdown.fat' },
] as const;

/** Where the energy of a meal comes from. */
export function EnergySplit({ macros }: { macros: Macros }) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const parts = MACROS.map((macro) => ({ ...macro, energy: macros[macro.field] * macro.kcalPerGram }));
  const energy = parts.reduce((sum, part) => sum + part.energy, 0);
  return (
    <>
      {energy > 0 && (
        <View style={styles.bar}>
          {parts.map(
            (part) =>
              part.energy > 0 && (
                <View key={part.field} style={{ flex: part.energy, backgroundColor: colors[part.color] }} />
              ),
          )}
        </View>
      )}
      {parts.map((part) => {
        const label = translate(part.labelKey);
        const grams = macros[part.field];
        const share = energy > 0 ? Math.round((part.energy / energy) * 100) : 0;
        return (
          <View
            key={part.field}
            accessible
            {...spokenLabelProps(
              translate('ui.components.nutritionBreakdown.macroA11y', {
                label,
                grams: roundToHundredths(grams),
                share,
              }),
              '',
            )}
            style={styles.row}
          >
            <View style={[styles.dot, { backgroundColor: colors[part.color] }]} />
            <Text style={styles.label}>{label}</Text>
            <Text style={styles.value}>
              {translate('ui.components.nutritionBreakdown.gramsWithShare', {
                grams: formatNutrientAmount(grams),
                share,
              })}
            </Text>
          </View>
        );
      })}
    </>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    bar: { flexDirection: 'row', gap: 2, height: 10, borderRadius: radius.pill, overflow: 'hidden' },
    // In larger text the figures go below, before a word is broken.
    row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: spacing.sm },
    dot: { width: 8, height: 8, borderRadius: 4 },
    label: { ...typography.label, flexGrow: 1, flexShrink: 1, color: colors.textPrimary },
    value: {
      ...typography.label,
      flexShrink: 1,
      marginLeft: 'auto',
      textAlign: 'right',
      color: colors.textSecondary,
    },
  }),
);
