import { useId, useSyncExternalStore } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { DialogButton } from '../../platform/dialogs';
import { type Dialog, dialogQueue } from '../../platform/dialogs.web';
import { PressSurface } from '../buttons/PressSurface';
import { Heading } from '../text/Heading';
import { Text } from '../text/Text';
import { radius, spacing, themed, touch, typography } from '../theme/theme';
import { Modal } from './Modal';

/** Draws the questions asked with `showDialog`, one after the other, above everything else. */
export const DialogHost = () => {
  const dialog = useSyncExternalStore(dialogQueue.subscribe, dialogQueue.current);
  return dialog ? <DialogView key={dialog.id} dialog={dialog} /> : null;
};

const DialogView = ({ dialog }: { dialog: Dialog }) => {
  const styles = useStyles();
  const { title, message, buttons } = dialog;
  const messageId = useId();

  const cancel = () => {
    const button =
      buttons.find(({ style }) => style === 'cancel') ?? (buttons.length === 1 ? buttons[0] : null);
    if (button) dialogQueue.answer(dialog, button);
  };

  return (
    <Modal
      animationType="none"
      onRequestClose={cancel}
      aria-label={title}
      aria-describedby={message && messageId}
    >
      <View style={styles.backdrop}>
        <ScrollView style={styles.card} contentContainerStyle={styles.content}>
          <Heading size="h2">{title}</Heading>
          {message ? (
            <View id={messageId}>
              <Text style={styles.message}>{message}</Text>
            </View>
          ) : null}
          <View style={styles.buttons}>
            {buttons.map((button) => (
              <AnswerButton
                key={button.label}
                button={button}
                onPress={() => dialogQueue.answer(dialog, button)}
              />
            ))}
          </View>
        </ScrollView>
      </View>
    </Modal>
  );
};

const AnswerButton = ({ button, onPress }: { button: DialogButton; onPress: () => void }) => {
  const styles = useStyles();
  return (
    <PressSurface onPress={onPress} radius={radius.pill} pressedOpacity={0.88} contentStyle={styles.button}>
      <Text style={[styles.label, button.style === 'destructive' && styles.destructive]}>{button.label}</Text>
    </PressSurface>
  );
};

const useStyles = themed((colors) =>
  StyleSheet.create({
    backdrop: {
      flex: 1,
      alignItems: 'center',
      justifyContent: 'center',
      padding: spacing.lg,
      backgroundColor: colors.overlay,
    },
    card: {
      flexGrow: 0,
      width: '100%',
      maxWidth: 400,
      borderRadius: radius.sheet,
      backgroundColor: colors.surfaceRaised,
    },
    content: { padding: spacing.lg, gap: spacing.md },
    message: { ...typography.bodySmall, color: colors.textSecondary },
    buttons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: spacing.sm },
    button: {
      minHeight: touch.min,
      minWidth: touch.min,
      alignItems: 'center',
      justifyContent: 'center',
      paddingHorizontal: spacing.md,
    },
    label: { ...typography.label, color: colors.accentText },
    destructive: { color: colors.dangerText },
  }),
);
