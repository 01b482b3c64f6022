import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Icon, type IconName } from '../Icon';
import { type ColorRoles, radius, touch, useTheme } from '../theme/theme';
import { PressSurface } from './PressSurface';
import type { RepeatHandlers } from './useRepeatWhileHeld';

type IconButtonVariant = 'tonal' | 'accent' | 'plain';

type IconButtonProps = Partial<RepeatHandlers> & {
  icon: IconName;
  accessibilityLabel: string;
  onPress: () => void;
  variant?: IconButtonVariant;
  size?: number;
  iconSize?: number;
  iconColor?: string;
  disabled?: boolean;
  selected?: boolean;
  /** What it was pressed for goes on. It fades but keeps the keyboard's focus, which a disabled one loses. */
  busy?: boolean;
  once?: boolean;
  style?: StyleProp<ViewStyle>;
};

const look = (colors: ColorRoles, variant: IconButtonVariant, selected: boolean) => {
  if (variant === 'accent') return { background: colors.primary, icon: colors.onPrimary };
  if (variant === 'plain') return { background: undefined, icon: colors.onSurfaceVariant };
  return selected
    ? { background: colors.primaryContainer, icon: colors.onPrimaryContainer }
    : { background: colors.secondaryContainer, icon: colors.onSecondaryContainer };
};

export function IconButton({
  icon,
  accessibilityLabel,
  onPress,
  variant = 'tonal',
  size = 40,
  iconSize = 20,
  iconColor,
  disabled = false,
  selected = false,
  busy,
  once,
  style,
  ...held
}: IconButtonProps) {
  const { background, icon: color } = look(useTheme().colors, variant, selected);
  return (
    <PressSurface
      {...held}
      once={once}
      aria-label={accessibilityLabel}
      selected={selected}
      aria-busy={busy}
      disabled={disabled}
      onPress={onPress}
      hitSlop={Math.max(0, Math.ceil((touch.min - size) / 2))}
      radius={radius.pill}
      ripple={{ radius: touch.min / 2, borderless: variant === 'plain' }}
      pressedOpacity={0.8}
      style={[
        { width: size, height: size, backgroundColor: background },
        (disabled || busy) && styles.disabled,
        style,
      ]}
      contentStyle={styles.content}
    >
      <Icon name={icon} size={iconSize} color={iconColor ?? color} />
    </PressSurface>
  );
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', justifyContent: 'center' },
  disabled: { opacity: 0.45 },
});
