import { StyleSheet } from 'react-native';
import { PressSurface } from '../../../../ui/buttons/PressSurface';
import { Icon } from '../../../../ui/Icon';
import { Text } from '../../../../ui/text/Text';
import { radius, spacing, themed, touch, typography, useTheme } from '../../../../ui/theme/theme';

type VoiceSwitchProps = { on: boolean; label: string; onPress: () => void };

export function VoiceSwitch({ on, label, onPress }: VoiceSwitchProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  return (
    <PressSurface
      role="switch"
      aria-checked={on}
      aria-label={label}
      onPress={onPress}
      radius={radius.sm}
      pressedOpacity={0.7}
      contentStyle={styles.content}
    >
      <Icon name="volume-2" size={18} color={on ? colors.accentText : colors.textMuted} />
      <Text style={[styles.label, on && { color: colors.accentText }]}>{label}</Text>
    </PressSurface>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    content: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, minHeight: touch.min },
    label: { ...typography.label, flexShrink: 1, color: colors.textMuted },
  }),
);
