import { StyleSheet, View } from 'react-native';
import type { Micros } from '../../../api/nutrition/foodEstimates';
import { useTranslate } from '../../../i18n/useTranslate';
import { spokenLabelProps } from '../../../ui/text/spokenLabelProps';
import { Text } from '../../../ui/text/Text';
import {
  type ColorRoles,
  fonts,
  radius,
  restOfLine,
  spacing,
  themed,
  typography,
  useTheme,
} from '../../../ui/theme/theme';
import { PercentBar } from '../PercentBar';
import { isLimit, MICRONUTRIENTS, type MicronutrientRow } from './micronutrients';
import { formatNutrientAmount, percentOfDaily } from './nutrientMaths';

type MicronutrientGroupProps = { group: MicronutrientRow['group']; micros: Micros | null };

const HEADING_KEYS = {
  vitamin: 'ui.components.nutritionBreakdown.vitamins',
  mineral: 'ui.components.nutritionBreakdown.minerals',
} as const;

export function MicronutrientGroup({ group, micros }: MicronutrientGroupProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const rows = MICRONUTRIENTS.flatMap((nutrient) => {
    const amount = micros?.[nutrient.key];
    return nutrient.group === group && typeof amount === 'number' ? [{ nutrient, amount }] : [];
  });
  return (
    <View style={styles.group}>
      <Text role="heading" aria-level={3} style={styles.heading}>
        {translate(HEADING_KEYS[group])}
      </Text>
      {rows.map((row) => (
        <NutrientRow key={row.nutrient.key} {...row} />
      ))}
      {rows.length === 0 && (
        <Text style={styles.none}>{translate('ui.components.nutritionBreakdown.noneEstimated')}</Text>
      )}
    </View>
  );
}

const look = (colors: ColorRoles, { key, group }: MicronutrientRow, percent: number) => {
  if (isLimit(key) && percent > 100) {
    return { pill: colors.warningSoft, text: colors.warningText, bar: colors.warning };
  }
  const bar = group === 'vitamin' ? colors.accent : colors.dataCarbs;
  return percent >= 100
    ? { pill: colors.successSoft, text: colors.successText, bar }
    : { pill: colors.surfaceHigh, text: colors.textSecondary, bar };
};

function NutrientRow({ nutrient, amount }: { nutrient: MicronutrientRow; amount: number }) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const { unit, dailyValue, labelKey } = nutrient;
  const percent = percentOfDaily(amount, dailyValue);
  const { pill, text, bar } = look(colors, nutrient, percent);
  const label = translate(labelKey);
  const shown = formatNutrientAmount(amount);
  return (
    <View
      accessible
      {...spokenLabelProps(
        translate('ui.components.nutritionBreakdown.nutrientA11y', {
          label,
          amount: shown,
          unit,
          percent,
        }),
        '',
      )}
      style={styles.nutrient}
    >
      <View style={styles.row}>
        <Text style={styles.label}>{label}</Text>
        <Text style={styles.amount}>{`${shown} ${unit}`}</Text>
        <View style={[styles.pill, { backgroundColor: pill }]}>
          <Text style={[styles.percent, { color: text }]}>{`${percent}%`}</Text>
        </View>
      </View>
      {/* A little must still be seen. */}
      <PercentBar percent={percent > 0 ? Math.max(2, percent) : 0} color={bar} />
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    group: { gap: 12 },
    heading: { ...typography.caption, fontFamily: fonts.bodySemi, color: colors.textSecondary },
    none: { ...typography.bodySmall, color: colors.textMuted },
    nutrient: { gap: 6 },
    row: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'center',
      justifyContent: 'flex-end',
      columnGap: spacing.sm,
    },
    label: { ...typography.label, ...restOfLine, color: colors.textPrimary },
    amount: { ...typography.label, color: colors.textSecondary },
    pill: { minWidth: 48, paddingHorizontal: 8, paddingVertical: 2, borderRadius: radius.pill },
    percent: { ...typography.caption, fontFamily: fonts.bodySemi, textAlign: 'center' },
  }),
);
