import { StyleSheet, View } from 'react-native';
import { Text } from '../../../ui/text/Text';
import {
  type ColorRoles,
  fonts,
  radius,
  spacing,
  themed,
  typography,
  useTheme,
} from '../../../ui/theme/theme';

type MacroChipProps = { label: string; value: string; color: keyof ColorRoles };

export function MacroChip({ label, value, color }: MacroChipProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  return (
    <View accessible style={styles.chip}>
      <Text style={styles.label}>{label}</Text>
      <Text style={[styles.value, { color: colors[color] }]}>{value}</Text>
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    chip: {
      flexGrow: 1,
      gap: 2,
      paddingHorizontal: 12,
      paddingVertical: spacing.sm,
      borderRadius: radius.md,
      backgroundColor: colors.surface,
    },
    label: { ...typography.meta, color: colors.textMuted },
    value: { fontFamily: fonts.bodyBold, fontSize: 19, lineHeight: 26 },
  }),
);
