import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Icon } from '../../../ui/Icon';
import { Text } from '../../../ui/text/Text';
import { themed, typography, useTheme } from '../../../ui/theme/theme';

type CoachNoticeProps = { text: string; style?: StyleProp<ViewStyle> };

/** Says in a line what the member's coach does for them here. */
export function CoachNotice({ text, style }: CoachNoticeProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  return (
    <View accessible aria-label={text} style={[styles.row, style]}>
      <Icon name="user" size={14} color={colors.accentText} />
      <Text style={styles.text}>{text}</Text>
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    row: { flexDirection: 'row', alignItems: 'center', gap: 6 },
    text: { ...typography.meta, flex: 1, color: colors.textSecondary },
  }),
);
