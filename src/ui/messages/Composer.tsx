import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../i18n/useTranslate';
import { Button } from '../buttons/Button';
import { withoutOutline } from '../buttons/FocusRing';
import { growing } from '../fields/growing';
import { TextInput } from '../fields/TextInput';
import { radius, spacing, themed } from '../theme/theme';

type ComposerProps = {
  text: string;
  onChange: (text: string) => void;
  isSending: boolean;
  onSend: () => void;
};

export function Composer({ text, onChange, isSending, onSend }: ComposerProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const hint = translate('coaching.messages.placeholder');
  return (
    <View style={styles.row}>
      <TextInput
        multiline
        aria-label={hint}
        placeholder={hint}
        value={text}
        onChangeText={onChange}
        style={styles.field}
      />
      <Button
        size="compact"
        label={translate('coaching.messages.send')}
        loading={isSending}
        disabled={!text.trim() && !isSending}
        onPress={onSend}
      />
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    row: { flexDirection: 'row', alignItems: 'flex-end', gap: spacing.sm, paddingVertical: spacing.sm },
    field: {
      flex: 1,
      minWidth: 0,
      minHeight: 44,
      maxHeight: 120,
      paddingHorizontal: spacing.md,
      paddingVertical: 11,
      borderRadius: radius.lg,
      backgroundColor: colors.surfaceContainerHigh,
      textAlignVertical: 'top',
      ...growing,
      ...withoutOutline,
    },
  }),
);
