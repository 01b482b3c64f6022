import { StyleSheet, View } from 'react-native';
import { Text } from '../../../ui/text/Text';
import { useWordScale } from '../../../ui/theme/textScale';
import { radius, spacing, themed, typography } from '../../../ui/theme/theme';

type FigureTileProps = { label: string; value: string };

/** Several share a row, as long as their words have room. */
export function FigureTile({ label, value }: FigureTileProps) {
  const styles = useStyles();
  const flexBasis = NARROWEST * useWordScale();
  return (
    <View style={[styles.tile, { flexBasis }]}>
      <Text style={styles.label}>{label}</Text>
      <Text style={styles.value}>{value}</Text>
    </View>
  );
}

const NARROWEST = 96;

export const figureRow = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
}).row;

const useStyles = themed((colors) =>
  StyleSheet.create({
    tile: {
      flexGrow: 1,
      flexShrink: 1,
      // Heard after its name, but seen above it: names may take two lines, and the figures still stand at one height.
      flexDirection: 'column-reverse',
      justifyContent: 'flex-end',
      gap: 2,
      padding: 12,
      borderRadius: radius.md,
      backgroundColor: colors.surface,
    },
    label: { ...typography.meta, color: colors.textSecondary },
    value: { ...typography.h3, color: colors.textPrimary },
  }),
);
