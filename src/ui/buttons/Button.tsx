import { ActivityIndicator, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Text } from '../text/Text';
import { type ColorRoles, fonts, radius, spacing, touch, useTheme } from '../theme/theme';
import { PressSurface } from './PressSurface';

type Role = keyof ColorRoles;

const LOOKS = {
  primary: { background: 'primary', label: 'onPrimary' },
  secondary: { background: 'secondaryContainer', label: 'onSecondaryContainer' },
  outlined: { border: 'outline', label: 'onSurfaceVariant' },
  text: { label: 'primary' },
} satisfies Record<string, { background?: Role; border?: Role; label: Role }>;

type ButtonProps = {
  label: string;
  onPress: () => void;
  variant?: keyof typeof LOOKS;
  size?: 'regular' | 'compact';
  /** Shows a spinner in place of the label and ignores presses. */
  loading?: boolean;
  disabled?: boolean;
  accessibilityLabel?: string;
  accessibilityHint?: string;
  style?: StyleProp<ViewStyle>;
};

export function Button({
  label,
  onPress,
  variant = 'primary',
  size = 'regular',
  loading = false,
  disabled = false,
  accessibilityLabel = label,
  accessibilityHint,
  style,
}: ButtonProps) {
  const { colors } = useTheme();
  const look: { background?: Role; border?: Role; label: Role } = LOOKS[variant];
  const compact = size === 'compact';
  return (
    <PressSurface
      aria-label={accessibilityLabel}
      accessibilityHint={accessibilityHint}
      aria-busy={loading}
      disabled={disabled}
      once
      onPress={() => {
        if (!loading) onPress();
      }}
      hitSlop={compact ? (touch.min - 40) / 2 : undefined}
      radius={radius.pill}
      ripple={{ color: `${colors[look.label]}1A` }}
      pressedOpacity={0.88}
      style={[
        compact ? styles.compact : styles.regular,
        look.background && {
          backgroundColor: disabled ? colors.surfaceContainerHighest : colors[look.background],
        },
        look.border && {
          borderWidth: 1,
          borderColor: disabled ? colors.outlineVariant : colors[look.border],
        },
        style,
      ]}
      contentStyle={[styles.content, compact ? styles.compactContent : styles.regularContent]}
    >
      {loading ? (
        <ActivityIndicator aria-hidden color={colors[look.label]} />
      ) : (
        <Text
          style={[
            styles.label,
            compact && styles.compactLabel,
            { color: disabled ? colors.textMuted : colors[look.label] },
          ]}
        >
          {label}
        </Text>
      )}
    </PressSurface>
  );
}

/** For a compact text button that ends a row, also in a line of its own: its words reach the edge, not its unseen shape. */
export const wordsAtEnd = { marginLeft: 'auto', marginRight: -spacing.md } as const;

// Heights are smallest heights: a long word in another language may need a second line.
const styles = StyleSheet.create({
  regular: { minHeight: 48 },
  compact: { minHeight: 40 },
  content: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.sm,
    paddingVertical: spacing.sm,
  },
  regularContent: { paddingHorizontal: spacing.lg },
  compactContent: { paddingHorizontal: spacing.md },
  label: {
    flexShrink: 1,
    fontFamily: fonts.bodySemi,
    fontSize: 15,
    letterSpacing: 0.1,
    textAlign: 'center',
  },
  compactLabel: { fontSize: 14 },
});
