import { StyleSheet, View } from 'react-native';
import { SwitchFace } from '../../fields/SwitchFace';
import { Icon, type IconName } from '../../Icon';
import { useTheme } from '../../theme/theme';
import { RowFrame } from './RowFrame';
import { RowLines } from './RowLines';

export type ToggleRowProps = {
  title: string;
  subtitle?: string;
  value: boolean;
  onValueChange: (value: boolean) => void;
  disabled?: boolean;
  icon?: IconName;
  iconTint?: string;
  accessibilityLabel?: string;
};

/** The whole row is the switch. */
export function ToggleRow({
  title,
  subtitle,
  value,
  onValueChange,
  disabled = false,
  icon,
  iconTint,
  accessibilityLabel = title,
}: ToggleRowProps) {
  const { colors } = useTheme();
  return (
    <RowFrame
      role="switch"
      label={accessibilityLabel}
      aria-checked={value}
      disabled={disabled}
      onPress={() => onValueChange(!value)}
    >
      {icon && (
        <Icon name={icon} size={18} color={disabled ? colors.textMuted : (iconTint ?? colors.accent)} />
      )}
      <RowLines title={title} subtitle={subtitle} disabled={disabled} />
      <View style={disabled && styles.disabledSwitch}>
        <SwitchFace
          value={value}
          disabled={disabled}
          colors={{
            on: colors.accent,
            off: colors.outline,
            thumb: value ? colors.textOnAccent : '#FFFFFF',
          }}
        />
      </View>
    </RowFrame>
  );
}

const styles = StyleSheet.create({ disabledSwitch: { opacity: 0.45 } });
