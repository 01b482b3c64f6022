import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { withoutOutline } from '../../../ui/buttons/FocusRing';
import { TextInput, type TextInputProps } from '../../../ui/fields/TextInput';
import { FittedText } from '../../../ui/text/FittedText';
import { fonts, radius, spacing, themed } from '../../../ui/theme/theme';

type PlainInputProps = Omit<TextInputProps, 'placeholder'> & { placeholder: string };

/**
 * A single input whose placeholder says what it is for, also to a screen reader. An input cuts off its own
 * placeholder where the text is large; this one shrinks.
 */
export const PlainInput = ({ placeholder, style, ...props }: PlainInputProps) => {
  const styles = useStyles();
  const [focused, setFocused] = useState(false);
  return (
    <View>
      <TextInput
        aria-label={placeholder}
        {...props}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        style={[styles.input, focused && styles.focused, style]}
      />
      {!props.value && (
        <View aria-hidden style={styles.placeholder}>
          <FittedText style={styles.placeholderText}>{placeholder}</FittedText>
        </View>
      )}
    </View>
  );
};

const useStyles = themed((colors) =>
  StyleSheet.create({
    input: {
      minHeight: 54,
      paddingHorizontal: spacing.md,
      borderWidth: 1,
      borderColor: colors.outline,
      borderRadius: radius.xs,
      fontFamily: fonts.body,
      fontSize: 16,
      ...withoutOutline,
    },
    focused: { borderWidth: 2, borderColor: colors.primary, paddingHorizontal: spacing.md - 1 },
    placeholder: {
      position: 'absolute',
      inset: 0,
      justifyContent: 'center',
      paddingHorizontal: spacing.md + 1,
      pointerEvents: 'none',
    },
    placeholderText: { fontSize: 16, color: colors.textMuted },
  }),
);
