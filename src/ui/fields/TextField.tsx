import { useId, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useTranslate } from '../../i18n/useTranslate';
import { withoutOutline } from '../buttons/FocusRing';
import { PressSurface } from '../buttons/PressSurface';
import { Text } from '../text/Text';
import { fonts, radius, spacing, typography, useTheme } from '../theme/theme';
import { growing } from './growing';
import { limitReached } from './limitReached';
import { TextInput, type TextInputProps } from './TextInput';

export type TextFieldProps = Omit<TextInputProps, 'style'> & {
  label: string;
  error?: string | null;
  /** Shown as long as there is no error. */
  helper?: string;
  /** Hides what is typed, with a button that shows it. */
  secure?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
};

export function TextField({
  label,
  error,
  helper,
  secure = false,
  containerStyle,
  accessibilityLabel = label,
  editable = true,
  secureTextEntry,
  numberOfLines,
  onFocus,
  onBlur,
  ...input
}: TextFieldProps) {
  const translate = useTranslate();
  const { colors } = useTheme();
  const [focused, setFocused] = useState(false);
  const [revealed, setRevealed] = useState(false);
  const noteId = useId();
  const note = helper ?? (input.multiline ? limitReached(input) : undefined);

  const thick = focused || !!error;
  const border = !editable ? colors.border : error ? colors.error : focused ? colors.primary : colors.outline;
  return (
    <View style={containerStyle}>
      <Text style={[styles.label, { color: colors.textSecondary }]}>{label}</Text>
      <View
        style={[
          styles.box,
          thick && styles.thickBox,
          { borderColor: border },
          !editable && { backgroundColor: colors.surfaceContainerHigh },
        ]}
      >
        <TextInput
          // Once a password is shown, the keyboard takes it for a word to correct and to suggest again.
          autoCorrect={secure ? false : undefined}
          {...input}
          aria-label={accessibilityLabel}
          aria-disabled={!editable}
          aria-invalid={!!error}
          aria-describedby={error || note ? noteId : undefined}
          editable={editable}
          secureTextEntry={secure ? !revealed : secureTextEntry}
          onFocus={(event) => {
            setFocused(true);
            onFocus?.(event);
          }}
          onBlur={(event) => {
            setFocused(false);
            onBlur?.(event);
          }}
          style={[
            styles.input,
            thick && styles.thickInput,
            input.multiline && [styles.severalLines, { minHeight: heightOf(numberOfLines) }],
            { color: editable ? colors.textPrimary : colors.textSecondary },
          ]}
        />
        {secure && (
          <PressSurface
            aria-label={translate(
              revealed ? 'ui.components.textField.hidePassword' : 'ui.components.textField.showPassword',
            )}
            hitSlop={8}
            onPress={() => setRevealed(!revealed)}
            radius={radius.sm}
            ringOffset={-4}
            pressedOpacity={0.6}
            style={styles.toggle}
            contentStyle={styles.toggleContent}
          >
            <Text style={[typography.label, { color: colors.accentText }]}>
              {translate(revealed ? 'ui.components.textField.hide' : 'ui.components.textField.show')}
            </Text>
          </PressSurface>
        )}
      </View>
      {error ? (
        <Text
          id={noteId}
          role="alert"
          aria-live="assertive"
          style={[styles.note, { color: colors.dangerText }]}
        >
          {error}
        </Text>
      ) : note ? (
        <Text
          id={noteId}
          aria-live={helper ? undefined : 'polite'}
          style={[styles.note, { color: colors.textMuted }]}
        >
          {note}
        </Text>
      ) : null}
    </View>
  );
}

const LINE_HEIGHT = 20;

/** A field that grows with its lines begins with one. Told of more, a phone's would never grow beyond them. */
const heightOf = (lines = 1) => Math.max(56, lines * LINE_HEIGHT + 2 * spacing.md);

const styles = StyleSheet.create({
  label: { ...typography.label, marginBottom: spacing.xs },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: radius.xs,
    borderWidth: 1,
    paddingHorizontal: spacing.md,
  },
  // The thicker border grows inwards, so that neither the text nor anything below the field moves.
  thickBox: { borderWidth: 2, paddingHorizontal: spacing.md - 1 },
  thickInput: { marginVertical: -1 },
  severalLines: { ...growing, paddingVertical: spacing.md, textAlignVertical: 'top' },
  input: { flex: 1, minWidth: 0, minHeight: 56, fontFamily: fonts.body, fontSize: 16, ...withoutOutline },
  toggle: { alignSelf: 'stretch', marginRight: -spacing.sm },
  toggleContent: { justifyContent: 'center', paddingHorizontal: spacing.sm },
  note: { ...typography.meta, marginTop: spacing.xs },
});
