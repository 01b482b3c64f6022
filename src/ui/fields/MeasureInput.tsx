import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { withoutOutline } from '../buttons/FocusRing';
import { Text } from '../text/Text';
import { fonts, spacing, themed, touch, typography } from '../theme/theme';
import { TextInput, type TextInputProps } from './TextInput';

type MeasureInputProps = Pick<
  TextInputProps,
  | 'ref'
  | 'onChangeText'
  | 'onFocus'
  | 'onBlur'
  | 'onSubmitEditing'
  | 'inputMode'
  | 'maxLength'
  | 'returnKeyType'
  | 'submitBehavior'
> & {
  value: string;
  placeholder: string;
  /** The unit, written after the number. */
  suffix: string;
  accessibilityLabel: string;
};

/** One large number. */
export const MeasureInput = ({
  value,
  placeholder,
  suffix,
  accessibilityLabel,
  onFocus,
  onBlur,
  ...input
}: MeasureInputProps) => {
  const styles = useStyles();
  const [focused, setFocused] = useState(false);
  const look = [styles.number, value === '' && styles.placeholder];
  return (
    <View style={styles.field}>
      <View style={[styles.line, focused && styles.focusedLine]}>
        {/* A field has no width of its own: it takes that of the same text, so that the unit stays beside it. */}
        <Text
          aria-hidden
          importantForAccessibility="no"
          numberOfLines={1}
          maxFontSizeMultiplier={LARGEST}
          style={[look, styles.measure]}
        >
          {value || placeholder}
        </Text>
        <TextInput
          {...input}
          value={value}
          placeholder={placeholder}
          aria-label={accessibilityLabel}
          // Android would select it once more when the field gets wider: the next digit would replace the first ones.
          selectTextOnFocus={!focused}
          maxFontSizeMultiplier={LARGEST}
          onFocus={(event) => {
            setFocused(true);
            onFocus?.(event);
          }}
          onBlur={(event) => {
            setFocused(false);
            onBlur?.(event);
          }}
          style={[look, styles.input]}
        />
      </View>
      <Text style={styles.suffix}>{suffix}</Text>
    </View>
  );
};

/** The digits are as tall as a heading already; more, and a weight in pounds wouldn't fit a small phone. */
const LARGEST = 1.2;

const useStyles = themed((colors) =>
  StyleSheet.create({
    field: { flexDirection: 'row', alignItems: 'baseline', gap: spacing.xs },
    line: { borderBottomWidth: 2, borderColor: colors.outlineVariant },
    focusedLine: { borderColor: colors.primary },
    number: {
      ...typography.metricLarge,
      fontSize: 34,
      lineHeight: touch.min,
      letterSpacing: -0.5,
      textAlign: 'center',
      color: colors.textPrimary,
    },
    placeholder: { fontFamily: fonts.bodySemi, fontSize: 22 },
    measure: { minWidth: touch.min, paddingHorizontal: spacing.xs, opacity: 0 },
    input: { position: 'absolute', inset: 0, padding: 0, ...withoutOutline },
    suffix: { ...typography.label, color: colors.textSecondary },
  }),
);
