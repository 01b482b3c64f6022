import type { ComponentPropsWithRef } from 'react';
import { TextInput as NativeTextInput, StyleSheet } from 'react-native';
import { indianScriptIn, indianStyle } from '../text/indianLetters';
import { enlarged, useTextLimit } from '../theme/textScale';
import { fonts, themed, useTheme } from '../theme/theme';

export type TextInputProps = ComponentPropsWithRef<typeof NativeTextInput>;

/** React Native's text input in the app's face and colours, following the member's text size. */
export function TextInput({ style, maxFontSizeMultiplier, ...props }: TextInputProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  const limit = useTextLimit();
  const most = maxFontSizeMultiplier ?? limit;
  const drawn = [styles.input, style];
  const script = indianScriptIn(props.value || props.defaultValue || props.placeholder);
  return (
    <NativeTextInput
      placeholderTextColor={colors.textMuted}
      cursorColor={colors.primary}
      {...props}
      maxFontSizeMultiplier={most}
      style={enlarged(script ? [drawn, indianStyle(script, drawn)] : drawn, most)}
    />
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({ input: { color: colors.textPrimary, fontFamily: fonts.body, fontSize: 14 } }),
);
