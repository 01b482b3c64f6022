import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { FocusRing, withoutOutline } from '../../../ui/buttons/FocusRing';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { useFocusState } from '../../../ui/buttons/useFocusState';
import { TextInput, type TextInputProps } from '../../../ui/fields/TextInput';
import { Icon } from '../../../ui/Icon';
import { Text } from '../../../ui/text/Text';
import { radius, spacing, themed, touch, typography, useTheme } from '../../../ui/theme/theme';

/** A filled box with its name above what stands in it: one or two `FieldInput`s. */
export function Field({ label, children }: { label: string; children: ReactNode }) {
  const styles = useStyles();
  return (
    <View style={styles.box}>
      <Text style={styles.label}>{label}</Text>
      <View style={styles.inputs}>{children}</View>
    </View>
  );
}

type FieldInputProps = Omit<TextInputProps, 'style'>;

export function FieldInput({ editable = true, onFocus, onBlur, ...input }: FieldInputProps) {
  const styles = useStyles();
  const { focused, focusProps } = useFocusState(onFocus, onBlur);
  return (
    <View style={styles.inputRoom}>
      <TextInput
        {...input}
        {...focusProps}
        editable={editable}
        aria-disabled={!editable}
        style={[styles.input, !editable && styles.muted]}
      />
      <View style={styles.belowLabel}>
        <FocusRing visible={focused} radius={radius.sm} offset={-2} />
      </View>
    </View>
  );
}

type FieldButtonProps = {
  label: string;
  value: string;
  /** Nothing is set yet, which is what `value` says. */
  unset?: boolean;
  /** Draws the first letter of each word as a capital. */
  capitalized?: boolean;
  expanded?: boolean;
  disabled?: boolean;
  onPress: () => void;
};

/** One that opens something to choose from. */
export function FieldButton({
  label,
  value,
  unset = false,
  capitalized = false,
  expanded,
  disabled = false,
  onPress,
}: FieldButtonProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  return (
    <PressSurface
      aria-label={`${label}, ${value}`}
      aria-expanded={expanded}
      disabled={disabled}
      onPress={onPress}
      radius={radius.md}
      pressedOpacity={0.85}
      style={styles.box}
      contentStyle={styles.button}
    >
      <View style={styles.texts}>
        <Text style={styles.label}>{label}</Text>
        <Text style={[styles.value, unset && styles.muted, capitalized && styles.capitalized]}>{value}</Text>
      </View>
      <View style={expanded && styles.turned}>
        <Icon
          name={expanded === undefined ? 'chevron-right' : 'chevron-down'}
          size={18}
          color={colors.textMuted}
        />
      </View>
    </PressSurface>
  );
}

const PADDING = 10;

const useStyles = themed((colors) =>
  StyleSheet.create({
    box: { borderRadius: radius.md, backgroundColor: colors.surface },
    label: {
      ...typography.meta,
      paddingHorizontal: spacing.md,
      paddingTop: PADDING,
      color: colors.textMuted,
      pointerEvents: 'none',
    },
    // They reach under their name, which leaves a finger enough to hit.
    inputs: { flexDirection: 'row', marginTop: -PADDING },
    inputRoom: { flex: 1 },
    belowLabel: { position: 'absolute', inset: 0, top: PADDING, pointerEvents: 'none' },
    input: {
      ...typography.body,
      minHeight: touch.min,
      paddingTop: PADDING,
      paddingHorizontal: spacing.md,
      color: colors.textPrimary,
      ...withoutOutline,
    },
    button: { flexDirection: 'row', alignItems: 'center', paddingRight: spacing.md },
    texts: { flex: 1, paddingBottom: PADDING },
    value: {
      ...typography.body,
      paddingTop: spacing.xs,
      paddingHorizontal: spacing.md,
      color: colors.textPrimary,
    },
    muted: { color: colors.textMuted },
    turned: { transform: [{ rotate: '180deg' }] },
    capitalized: { textTransform: 'capitalize' },
  }),
);
