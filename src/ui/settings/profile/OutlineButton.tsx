import { StyleSheet } from 'react-native';
import { PressSurface } from '../../buttons/PressSurface';
import { Icon, type IconName } from '../../Icon';
import { Text } from '../../Text';
import { fonts, radius, spacing, themed, useTheme } from '../../theme';

export type OutlineButtonProps = {
  label: string;
  onPress: () => void;
  danger?: boolean;
  disabled?: boolean;
  icon?: IconName;
};

export function OutlineButton({
  label,
  onPress,
  danger = false,
  disabled = false,
  icon,
}: OutlineButtonProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  return (
    <PressSurface
      role="button"
      aria-label={label}
      disabled={disabled}
      onPress={onPress}
      hitSlop={1}
      radius={radius.md}
      pressedOpacity={0.85}
      style={[styles.button, danger && styles.dangerButton, disabled && styles.disabled]}
      contentStyle={styles.content}
    >
      {icon && <Icon name={icon} size={16} color={danger ? colors.danger : colors.textPrimary} />}
      <Text style={[styles.label, danger && styles.dangerLabel]}>{label}</Text>
    </PressSurface>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    button: {
      minHeight: 46,
      borderWidth: 1,
      borderColor: colors.border,
      backgroundColor: colors.surface,
    },
    dangerButton: { borderColor: colors.danger },
    disabled: { opacity: 0.5 },
    content: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: spacing.sm,
      paddingHorizontal: spacing.md,
      paddingVertical: spacing.xs,
    },
    label: { flexShrink: 1, fontFamily: fonts.bodySemi, fontSize: 14, textAlign: 'center' },
    dangerLabel: { color: colors.danger },
  }),
);
