import { ActivityIndicator, StyleSheet } from 'react-native';
import { LabelSurface } from '../../buttons/LabelSurface';
import { Icon, type IconName } from '../../Icon';
import { fonts, radius, themed, useTheme } from '../../theme/theme';

type OutlineButtonProps = {
  label: string;
  onPress: () => void;
  danger?: boolean;
  disabled?: boolean;
  icon?: IconName;
  /** Turns a wheel before the words and ignores presses. */
  loading?: boolean;
};

export function OutlineButton({
  label,
  onPress,
  danger = false,
  disabled = false,
  icon,
  loading = false,
}: OutlineButtonProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  const color = danger ? colors.danger : colors.textPrimary;
  return (
    <LabelSurface
      label={label}
      mark={
        loading ? (
          <ActivityIndicator aria-hidden size="small" color={color} />
        ) : (
          icon && <Icon name={icon} size={16} color={color} />
        )
      }
      aria-busy={loading}
      disabled={disabled}
      onPress={() => {
        if (!loading) onPress();
      }}
      hitSlop={1}
      radius={radius.md}
      pressedOpacity={0.85}
      style={[styles.button, danger && styles.dangerButton, disabled && styles.disabled]}
      labelStyle={[styles.label, danger && styles.dangerLabel]}
    />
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
    label: { fontFamily: fonts.bodySemi, fontSize: 14 },
    dangerLabel: { color: colors.danger },
  }),
);
