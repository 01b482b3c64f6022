import { StyleSheet, View } from 'react-native';
import type { FoodEstimateItem } from '../../../api/nutrition/foodEstimates';
import { translate as translateNow } from '../../../i18n/translate';
import { useTranslate } from '../../../i18n/useTranslate';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, spacing, themed, touch, typography } from '../../../ui/theme/theme';
import { asUnit, portionText } from './portions';

/** With its weight, where the unit doesn't say it. */
export const weighedPortion = ({ amount, unit, grams }: FoodEstimateItem) => {
  const known = asUnit(unit);
  const portion = portionText(amount, known);
  return known === 'g' || known === 'ml'
    ? portion
    : translateNow('ui.fuel.confirmFoodEstimate.portionWithGrams', { portion, grams });
};

/** Says how much of a food it is; a tap changes it. */
export function PortionRow({ item, onPress }: { item: FoodEstimateItem; onPress: () => void }) {
  const styles = useStyles();
  const translate = useTranslate();
  const label = translate('ui.fuel.confirmFoodEstimate.portion');
  const portion = weighedPortion(item);
  return (
    <PressSurface
      aria-label={`${label}, ${item.name}: ${portion}`}
      onPress={onPress}
      radius={radius.sm}
      pressedOpacity={0.7}
      contentStyle={styles.target}
    >
      <FigureLine label={label} value={portion} isPressable />
    </PressSurface>
  );
}

type FigureLineProps = { label: string; value: string; isPressable?: boolean };

export function FigureLine({ label, value, isPressable = false }: FigureLineProps) {
  const styles = useStyles();
  return (
    <View style={styles.line}>
      <Text style={styles.label}>{label}</Text>
      <Text style={[styles.value, isPressable && styles.pressable]}>{value}</Text>
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    target: { justifyContent: 'center', minHeight: touch.min },
    line: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: spacing.md },
    label: { ...typography.label, color: colors.textSecondary },
    value: {
      ...typography.label,
      flexShrink: 1,
      marginLeft: 'auto',
      textAlign: 'right',
      color: colors.textPrimary,
    },
    pressable: { fontFamily: fonts.bodySemi, color: colors.accentText },
  }),
);
