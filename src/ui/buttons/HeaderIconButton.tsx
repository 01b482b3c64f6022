import type { ReactElement } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Icon, type IconName } from '../Icon';
import { themed, touch, useTheme } from '../theme/theme';
import { HitSlop } from './HitSlop';
import { Pressable } from './Pressable';

const SIZE = 40;
const SLOP = (touch.min - SIZE) / 2;

type HeaderIconButtonProps = {
  label: string;
  onPress: () => void;
  iconColor?: string;
  /** Shows a dot, as for something unread. */
  badge?: boolean;
  once?: boolean;
  style?: StyleProp<ViewStyle>;
} & ({ icon: IconName; mark?: ReactElement } | { icon?: IconName; mark: ReactElement });

export function HeaderIconButton({
  icon,
  mark,
  label,
  onPress,
  iconColor,
  badge = false,
  once,
  style,
}: HeaderIconButtonProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  return (
    <Pressable
      once={once}
      role="button"
      aria-label={label}
      onPress={onPress}
      hitSlop={SLOP}
      style={({ pressed }) => [styles.button, pressed && styles.pressed, style]}
    >
      <HitSlop slop={SLOP} />
      {mark ?? (icon && <Icon name={icon} size={24} color={iconColor ?? colors.onSurfaceVariant} />)}
      {badge && <View style={styles.badge} />}
    </Pressable>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    button: {
      width: SIZE,
      height: SIZE,
      borderRadius: SIZE / 2,
      alignItems: 'center',
      justifyContent: 'center',
      outlineColor: colors.focus, // of the ring that a browser draws
    },
    pressed: { backgroundColor: colors.ripple },
    badge: {
      position: 'absolute',
      top: 7,
      right: 8,
      width: 9,
      height: 9,
      borderRadius: 5,
      backgroundColor: colors.error,
    },
  }),
);
