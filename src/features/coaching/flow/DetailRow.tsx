import { StyleSheet, View } from 'react-native';
import { Text } from '../../../ui/text/Text';
import { useTextScale } from '../../../ui/theme/textScale';
import { type ColorRoles, fonts, spacing, themed, typography, useTheme } from '../../../ui/theme/theme';

type DetailRowProps = { label: string; value: string; valueColor?: keyof ColorRoles };

const LABEL_WIDTH = 104;
/** What a longer word needs. With larger text on a narrow phone, the value stands below its name. */
const VALUE_WIDTH = 110;

/** A fact with its name. The value can be copied. */
export function DetailRow({ label, value, valueColor = 'textPrimary' }: DetailRowProps) {
  const styles = useStyles();
  const { colors } = useTheme();
  const scale = useTextScale();
  return (
    <View style={styles.row}>
      <Text style={[styles.label, { width: LABEL_WIDTH * scale }]}>{label}</Text>
      <Text selectable style={[styles.value, { flexBasis: VALUE_WIDTH * scale, color: colors[valueColor] }]}>
        {value}
      </Text>
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    row: { flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing.sm },
    label: { ...typography.bodySmall, color: colors.textSecondary },
    value: { ...typography.bodySmall, flexGrow: 1, flexShrink: 1, fontFamily: fonts.bodyMedium },
  }),
);
