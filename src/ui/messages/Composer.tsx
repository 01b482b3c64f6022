import { StyleSheet, View } from 'react-native';
import { Button } from '../buttons/Button';
import { withoutOutline } from '../buttons/FocusRing';
import { growing } from '../fields/growing';
import { TextInput } from '../fields/TextInput';
import { radius, spacing, themed } from '../theme/theme';
import { enterSends } from './enterSends';

type ComposerProps = {
  /** Stands in the empty field and names it. */
  hint: string;
  sendLabel: string;
  text: string;
  onChange: (text: string) => void;
  isSending: boolean;
  onSend: () => void;
};

/** The field below a thread, and the button that sends. */
export function Composer({ hint, sendLabel, text, onChange, isSending, onSend }: ComposerProps) {
  const styles = useStyles();
  const canSend = !!text.trim();
  return (
    <View style={styles.row}>
      <TextInput
        {...enterSends(onSend, canSend && !isSending)}
        multiline
        aria-label={hint}
        placeholder={hint}
        value={text}
        onChangeText={onChange}
        style={styles.field}
      />
      <Button
        size="compact"
        label={sendLabel}
        loading={isSending}
        disabled={!canSend && !isSending}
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
