import { StyleSheet, View } from 'react-native';
import { LabelSurface } from '../buttons/LabelSurface';
import { Icon } from '../Icon';
import { type ColorRoles, fonts, radius, spacing, touch, useTheme } from '../theme/theme';

type ChipVariant = 'solid' | 'outlined' | 'danger';

export type ChipProps = {
  label: string;
  /** Left out where the chip chooses nothing but leads on. */
  selected?: boolean;
  onPress: () => void;
  variant?: ChipVariant;
  disabled?: boolean;
  accessibilityLabel?: string;
};

/** How wide each mark is. */
const MARKS: Record<ChipVariant, number> = { solid: 16, outlined: 6, danger: 13 };
const GAP = 6;
const PADDING = spacing.md + 2;

const selectedLook = (variant: ChipVariant, colors: ColorRoles) =>
  ({
    solid: {
      border: 'transparent',
      background: colors.secondaryContainer,
      text: colors.onSecondaryContainer,
      mark: <Icon name="check" size={MARKS.solid} strokeWidth={2.5} color={colors.onSecondaryContainer} />,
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
      mark: <Icon name="alert-triangle" size={MARKS.danger} color={colors.dangerText} />,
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
  // The mark takes its place from the padding: a chip that grew would push the next one under the finger.
  const paddingHorizontal = PADDING - (selected ? (MARKS[variant] + GAP) / 2 : 0);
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
      contentStyle={[styles.content, { paddingHorizontal }]}
      labelStyle={[styles.label, { color: look.text }]}
    />
  );
}

const styles = StyleSheet.create({
  chip: { minHeight: 40, borderWidth: 1 },
  disabled: { opacity: 0.45 },
  content: { gap: GAP },
  dot: { width: MARKS.outlined, height: MARKS.outlined, borderRadius: MARKS.outlined / 2 },
  // A second line begins where the first does, beside the mark.
  label: { fontFamily: fonts.bodyMedium, fontSize: 14, textAlign: 'auto' },
});
