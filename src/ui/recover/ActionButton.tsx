import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { LabelSurface } from '../buttons/LabelSurface';
import { Icon, type IconName } from '../Icon';
import { type ColorRoles, fonts, radius, spacing, touch, useTheme } from '../theme/theme';

type ActionButtonProps = {
  label: string;
  onPress: () => void;
  accessibilityHint?: string;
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

export function ActionButton({
  label,
  onPress,
  accessibilityHint,
  variant = 'primary',
  icon,
  style,
}: ActionButtonProps) {
  const { colors } = useTheme();
  const look = lookOf(variant, colors);
  // A height is the smallest one: a long word in another language may need a second line.
  const { height = touch.min, ...placed } = StyleSheet.flatten(style) ?? {};
  return (
    <LabelSurface
      label={label}
      mark={icon && <Icon name={icon} size={16} color={look.label} />}
      onPress={onPress}
      accessibilityHint={accessibilityHint}
      hitSlop={typeof height === 'number' ? Math.max(0, (touch.min - height) / 2) : undefined}
      radius={radius.md}
      pressedOpacity={0.88}
      style={[
        styles.button,
        { minHeight: height, backgroundColor: look.fill, borderColor: look.border },
        placed,
      ]}
      contentStyle={placed.flex !== undefined && styles.besideAnother}
      labelStyle={[styles.label, { color: look.label }]}
    />
  );
}

const styles = StyleSheet.create({
  button: { borderWidth: 1 },
  // Two buttons share a narrow card: all of their width is for the words.
  besideAnother: { paddingHorizontal: spacing.xs },
  label: { fontFamily: fonts.displayBold, fontSize: 15 },
});
