import { StyleSheet, View } from 'react-native';
import { Text } from '../../../ui/text/Text';
import { themed, typography } from '../../../ui/theme/theme';

type LegendDotProps = { color: string; label: string };

/** Says what a colour stands for. */
export function LegendDot({ color, label }: LegendDotProps) {
  const styles = useStyles();
  return (
    <View style={styles.row}>
      <View style={[styles.dot, { backgroundColor: color }]} />
      <Text style={styles.label}>{label}</Text>
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    row: { flexDirection: 'row', alignItems: 'center', gap: 6 },
    dot: { width: 8, height: 8, borderRadius: 4 },
    label: { ...typography.meta, color: colors.textSecondary },
  }),
);
