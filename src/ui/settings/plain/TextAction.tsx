import { StyleSheet } from 'react-native';
import { PressSurface } from '../../buttons/PressSurface';
import { Text } from '../../text/Text';
import { fonts, radius, spacing, useTheme } from '../../theme/theme';

type TextActionProps = { label: string; onPress: () => void; danger?: boolean; accent?: boolean };

export function TextAction({ label, onPress, danger = false, accent = false }: TextActionProps) {
  const { colors } = useTheme();
  const color = danger ? colors.danger : accent ? colors.accent : colors.textPrimary;
  return (
    <PressSurface
      aria-label={label}
      onPress={onPress}
      hitSlop={6}
      radius={radius.sm}
      ringOffset={0}
      pressedOpacity={0.7}
      contentStyle={styles.content}
    >
      <Text style={[styles.label, { color }]}>{label}</Text>
    </PressSurface>
  );
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', paddingVertical: spacing.sm + 2 },
  label: { fontFamily: fonts.bodySemi, fontSize: 14, textAlign: 'center' },
});
