import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { Text } from '../../../ui/text/Text';
import { spacing, themed, typography } from '../../../ui/theme/theme';
import { PercentBar } from '../PercentBar';

type MacroProgressProps = { label: string; value: number; target: number; color: string };

/** Too little to be seen would pass for nothing. */
const LEAST_PERCENT = 3;

export function MacroProgress({ label, value, target, color }: MacroProgressProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const grams = translate('ui.fuel.nutritionCalendar.macroOfTarget', { value: Math.round(value), target });
  const percent = target > 0 ? (value / target) * 100 : 0;
  return (
    <View accessible aria-label={`${label}: ${grams}`} style={styles.macro}>
      <View style={styles.line}>
        <View style={[styles.dot, { backgroundColor: color }]} />
        <Text numberOfLines={1} style={styles.label}>
          {label}
        </Text>
        <Text style={styles.grams}>{grams}</Text>
      </View>
      <PercentBar percent={Math.max(percent, value > 0 ? LEAST_PERCENT : 0)} color={color} />
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    macro: { gap: 6 },
    line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 6 },
    dot: { width: 8, height: 8, borderRadius: 4 },
    label: { ...typography.meta, flexGrow: 1, flexShrink: 1, color: colors.textPrimary },
    // At the end of the line, on a line of its own too.
    grams: { ...typography.meta, marginLeft: 'auto', paddingLeft: spacing.xs, color: colors.textSecondary },
  }),
);
