import { StyleSheet, View } from 'react-native';
import { PressSurface } from '../buttons/PressSurface';
import { Icon } from '../Icon';
import { Text } from '../Text';
import { type ColorRoles, fonts, radius, spacing, touch, useTheme } from '../theme';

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
    <PressSurface
      role="button"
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
      contentStyle={styles.content}
    >
      {look.mark}
      <Text style={[styles.label, selected && styles.selectedLabel, { color: look.text }]}>{label}</Text>
    </PressSurface>
  );
}

const styles = StyleSheet.create({
  chip: { minHeight: 40, borderWidth: 1 },
  disabled: { opacity: 0.45 },
  content: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.xs,
  },
  dot: { width: 6, height: 6, borderRadius: 3 },
  label: { flexShrink: 1, fontFamily: fonts.bodyMedium, fontSize: 14 },
  selectedLabel: { fontFamily: fonts.bodySemi },
});
