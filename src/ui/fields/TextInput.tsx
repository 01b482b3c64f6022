import { type ComponentPropsWithRef, useRef } from 'react';
import { TextInput as NativeTextInput, StyleSheet } from 'react-native';
import { withLatinDigits } from '../../lib/typedNumbers';
import { noteChange, runAfterDraw } from '../buttons/runAfterDraw';
import { indianScriptIn, indianStyle } from '../text/indianLetters';
import { enlarged, useTextLimit } from '../theme/textScale';
import { fonts, themed, useTheme } from '../theme/theme';

export type TextInputProps = Omit<ComponentPropsWithRef<typeof NativeTextInput>, 'onSubmitEditing'> & {
  onSubmitEditing?: () => void;
};

const takesNumbers = ({ inputMode, keyboardType = 'default' }: TextInputProps) =>
  /^(numeric|decimal|tel|number|phone)/.test(inputMode ?? keyboardType);

/**
 * Android's screen reader says what stands in a field, if only its placeholder, in place of its name: "8", not "Repetitions".
 * A hint comes after that, unless it is the name to the letter.
 */
const nameBehind = ({ 'aria-label': name, value, placeholder, secureTextEntry }: TextInputProps) =>
  name && name !== placeholder && (value || placeholder) && !secureTextEntry ? `${name}.` : undefined;

/**
 * React Native's text input in the app's face and colours, following the member's text size. Keyboards of Indian languages have
 * digits of their own, which no form could read.
 */
export function TextInput({
  style,
  maxFontSizeMultiplier,
  onChangeText,
  onSubmitEditing,
  ...props
}: TextInputProps) {
  const submit = useRef(onSubmitEditing);
  submit.current = onSubmitEditing;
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
      accessibilityHint={nameBehind(props)}
      {...props}
      onChangeText={
        onChangeText &&
        ((text) => {
          noteChange();
          onChangeText(takesNumbers(props) ? withLatinDigits(text) : text);
        })
      }
      // Tests submit without an event.
      onSubmitEditing={onSubmitEditing && ((event) => (event ? runAfterDraw(submit) : onSubmitEditing()))}
      maxFontSizeMultiplier={most}
      style={enlarged(script ? [drawn, indianStyle(script, drawn)] : drawn, most)}
    />
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({ input: { color: colors.textPrimary, fontFamily: fonts.body, fontSize: 14 } }),
);
