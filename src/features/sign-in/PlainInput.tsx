import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { withoutOutline } from '../../ui/FocusRing';
import { TextInput, type TextInputProps } from '../../ui/TextInput';
import { colors, fonts, radius, spacing, themed } from '../../ui/theme';

type PlainInputProps = Omit<TextInputProps, 'placeholder'> & { placeholder: string };

/** A single input whose placeholder says what it is for, also to a screen reader. */
export const PlainInput = ({ style, ...props }: PlainInputProps) => {
  const [focused, setFocused] = useState(false);
  return (
    <TextInput
      aria-label={props.placeholder}
      {...props}
      onFocus={() => setFocused(true)}
      onBlur={() => setFocused(false)}
      style={[styles.input, focused && styles.focused, style]}
    />
  );
};

const styles = themed(() =>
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
  }),
);
