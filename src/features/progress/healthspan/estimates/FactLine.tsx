import { StyleSheet, View } from 'react-native';
import { Text } from '../../../../ui/text/Text';
import { fonts, spacing, themed, typography } from '../../../../ui/theme/theme';

/** One of the figures that an estimate rests on. */
export function FactLine({ label, value }: { label: string; value: string }) {
  const styles = useStyles();
  return (
    <View style={styles.line}>
      <Text style={styles.label}>{label}</Text>
      <Text style={styles.value}>{value}</Text>
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    line: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      justifyContent: 'space-between',
      columnGap: spacing.md,
    },
    label: { ...typography.bodySmall, color: colors.textSecondary },
    value: { ...typography.bodySmall, fontFamily: fonts.bodySemi, color: colors.textPrimary },
  }),
);
