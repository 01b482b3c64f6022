import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { PressSurface } from '../buttons/PressSurface';
import { Icon, type IconName } from '../Icon';
import { Text } from '../Text';
import { type ColorRoles, fonts, radius, spacing, touch, useTheme } from '../theme';

export type ActionButtonProps = {
  label: string;
  onPress: () => void;
  variant?: 'primary' | 'outline' | 'dark';
  icon?: IconName;
  style?: StyleProp<ViewStyle>;
};

const lookOf = (variant: 'primary' | 'outline' | 'dark', colors: ColorRoles) =>
  ({
    primary: { fill: colors.accent, border: colors.accent, label: colors.textOnAccent },
    outline: { fill: undefined, border: colors.accent, label: colors.accentText },
    dark: { fill: colors.surfaceRaised, border: colors.borderStrong, label: colors.textPrimary },
  })[variant];

export function ActionButton({ label, onPress, variant = 'primary', icon, style }: ActionButtonProps) {
  const { colors } = useTheme();
  const look = lookOf(variant, colors);
  // A height is the smallest one: a long word in another language may need a second line.
  const { height = touch.min, ...placed } = StyleSheet.flatten(style) ?? {};
  return (
    <PressSurface
      role="button"
      aria-label={label}
      onPress={onPress}
      hitSlop={typeof height === 'number' ? Math.max(0, (touch.min - height) / 2) : undefined}
      radius={radius.md}
      pressedOpacity={0.88}
      style={[
        styles.button,
        { minHeight: height, backgroundColor: look.fill, borderColor: look.border },
        placed,
      ]}
      contentStyle={styles.content}
    >
      {icon && <Icon name={icon} size={16} color={look.label} />}
      <Text style={[styles.label, { color: look.label }]}>{label}</Text>
    </PressSurface>
  );
}

const styles = StyleSheet.create({
  button: { borderWidth: 1 },
  content: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.sm,
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.xs,
  },
  label: { flexShrink: 1, fontFamily: fonts.displayBold, fontSize: 15, textAlign: 'center' },
});
