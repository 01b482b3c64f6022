import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { BRAND_NAME } from '../../../lib/brand';
import { MAX_TEXT_LENGTH } from '../../../lib/maxTextLength';
import { withoutOutline } from '../../../ui/buttons/FocusRing';
import { IconButton } from '../../../ui/buttons/IconButton';
import { growing } from '../../../ui/fields/growing';
import { limitReached } from '../../../ui/fields/limitReached';
import { TextInput } from '../../../ui/fields/TextInput';
import { enterSends } from '../../../ui/messages/enterSends';
import { Text } from '../../../ui/text/Text';
import { radius, spacing, themed, typography } from '../../../ui/theme/theme';
import { type TypedText, useTypedText } from '../sending/typedText';

type ComposerProps = {
  typed: TypedText;
  onSend: () => void;
  onFocusChange: (isFocused: boolean) => void;
  /** While a message is under way, or none is left for today. */
  isClosed: boolean;
  isSending: boolean;
};

export function Composer({ typed, onSend, onFocusChange, isClosed, isSending }: ComposerProps) {
  const text = useTypedText(typed);
  const styles = useStyles();
  const translate = useTranslate();
  const canSend = !isClosed && !!text.trim();
  const full = limitReached({ value: text, maxLength: MAX_TEXT_LENGTH.aiCoachQuestion });
  return (
    <>
      {full && (
        <Text aria-live="polite" style={styles.full}>
          {full}
        </Text>
      )}
      <View style={styles.row}>
        <TextInput
          {...enterSends(onSend, canSend)}
          multiline
          aria-label={translate('ui.recover.aiCoach.composerA11y')}
          placeholder={translate('ui.recover.aiCoach.composerPlaceholder', { brand: BRAND_NAME })}
          maxLength={MAX_TEXT_LENGTH.aiCoachQuestion}
          editable={!isClosed}
          value={text}
          onChangeText={typed.set}
          onFocus={() => onFocusChange(true)}
          onBlur={() => onFocusChange(false)}
          style={styles.input}
        />
        <IconButton
          icon="arrow-up"
          variant="accent"
          size={48}
          once
          accessibilityLabel={translate('ui.recover.aiCoach.sendA11y')}
          disabled={!canSend}
          busy={isSending}
          onPress={onSend}
        />
      </View>
    </>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    full: { ...typography.meta, color: colors.textMuted },
    row: { flexDirection: 'row', alignItems: 'flex-end', gap: spacing.sm },
    input: {
      ...typography.body,
      ...growing,
      ...withoutOutline,
      flex: 1,
      minHeight: 48,
      maxHeight: 140,
      paddingHorizontal: spacing.md,
      paddingVertical: 12,
      textAlignVertical: 'center',
      borderRadius: radius.card,
      backgroundColor: colors.surfaceContainerHigh,
      color: colors.textPrimary,
    },
  }),
);
