import { StyleSheet, View } from 'react-native';
import { LabelSurface } from '../buttons/LabelSurface';
import { Icon } from '../Icon';
import { type ColorRoles, fonts, radius, touch, useTheme } from '../theme/theme';

type ChipVariant = 'solid' | 'outlined' | 'danger';

export type ChipProps = {
  label: string;
  selected: boolean;
  onPress: () => void;
  variant?: ChipVariant;
  disabled?: boolean;
  accessibilityLabel?: string;
};

const selectedLook = (variant: ChipVariant, colors: ColorRoles) =>
  ({
    solid: {
      border: 'transparent',
      background: colors.secondaryContainer,
      text: colors.onSecondaryContainer,
      mark: <Icon name="check" size={16} strokeWidth={2.5} color={colors.onSecondaryContainer} />,
    },
    outlined: {
      border: colors.primary,
      background: colors.primaryContainer,
      text: colors.onPrimaryContainer,
      mark: <View style={[styles.dot, { backgroundColor: colors.onPrimaryContainer }]} />,
    },
    danger: {
      border: colors.dangerText,
      background: colors.dangerSoft,
      text: colors.dangerText,
      mark: <Icon name="alert-triangle" size={13} color={colors.dangerText} />,
    },
  })[variant];

export function Chip({
  label,
  selected,
  onPress,
  variant = 'solid',
  disabled = false,
  accessibilityLabel = label,
}: ChipProps) {
  const { colors } = useTheme();
  const look = selected
    ? selectedLook(variant, colors)
    : { border: colors.outlineVariant, background: undefined, text: colors.onSurfaceVariant, mark: null };
  return (
    <LabelSurface
      label={label}
      aria-label={accessibilityLabel}
      selected={selected}
      disabled={disabled}
      onPress={onPress}
      hitSlop={{ top: (touch.min - 40) / 2, bottom: (touch.min - 40) / 2 }}
      radius={radius.sm}
      pressedOpacity={0.85}
      style={[
        styles.chip,
        { borderColor: look.border, backgroundColor: look.background },
        disabled && styles.disabled,
      ]}
      mark={look.mark}
      contentStyle={styles.content}
      labelStyle={[styles.label, selected && styles.selectedLabel, { color: look.text }]}
    />
  );
}

const styles = StyleSheet.create({
  chip: { minHeight: 40, borderWidth: 1 },
  disabled: { opacity: 0.45 },
  content: { gap: 6 },
  dot: { width: 6, height: 6, borderRadius: 3 },
  // A second line begins where the first does, beside the mark.
  label: { fontFamily: fonts.bodyMedium, fontSize: 14, textAlign: 'auto' },
  selectedLabel: { fontFamily: fonts.bodySemi },
});
