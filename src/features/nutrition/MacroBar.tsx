import { StyleSheet, View } from 'react-native';
import { Text } from '../../ui/text/Text';
import { restOfLine, spacing, themed, typography } from '../../ui/theme/theme';
import { PercentBar } from './PercentBar';

type MacroBarProps = {
  label: string;
  /** What was eaten of the target, in words. */
  grams: string;
  percent: number;
  color: string;
};

/** How much of a day's protein, carbohydrates or fat is eaten. */
export function MacroBar({ label, grams, percent, color }: MacroBarProps) {
  const styles = useStyles();
  return (
    <View accessible aria-label={`${label}: ${grams}`} style={styles.macro}>
      <View style={styles.line}>
        <View style={[styles.dot, { backgroundColor: color }]} />
        <Text numberOfLines={1} style={styles.label}>
          {label}
        </Text>
        <Text style={styles.grams}>{grams}</Text>
      </View>
      <PercentBar percent={percent} color={color} />
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    macro: { gap: 6 },
    line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 6 },
    dot: { width: 8, height: 8, borderRadius: 4 },
    label: { ...typography.meta, ...restOfLine, color: colors.textPrimary },
    // At the end of the line, on a line of its own too.
    grams: { ...typography.meta, marginLeft: 'auto', paddingLeft: spacing.xs, color: colors.textSecondary },
  }),
);
