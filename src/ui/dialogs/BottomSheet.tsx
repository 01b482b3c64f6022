import type { ReactNode, Ref } from 'react';
import { KeyboardAvoidingView, ScrollView, StyleSheet, View } from 'react-native';
import { useTranslate } from '../../i18n/useTranslate';
import { Pressable } from '../buttons/Pressable';
import { PressSurface } from '../buttons/PressSurface';
import { Icon } from '../Icon';
import { SafeArea } from '../screen/SafeArea';
import { Heading } from '../text/Heading';
import { Text } from '../text/Text';
import { layout, radius, spacing, themed, touch, typography, useTheme } from '../theme/theme';
import { Modal } from './Modal';
import { SheetToast } from './ToastProvider';
import { usePageIsOpen } from './usePageIsOpen';

type BottomSheetProps = {
  visible: boolean;
  /** Every way out asks for this; the sheet stays until `visible` is false. */
  onClose: () => void;
  title: string;
  /** Closes with a cross in place of the word. */
  closeIcon?: boolean;
  titleSize?: number;
  gap?: number;
  paddingX?: number;
  /** False for content that brings a list of its own, above a button that always has to be in sight. */
  scroll?: boolean;
  /** Of the sheet's own scrolling, for content that has to bring something into sight. */
  scrollRef?: Ref<ScrollView>;
  /** Begin afresh with every opening. */
  children?: ReactNode;
};

export function BottomSheet({
  visible,
  onClose,
  title,
  closeIcon = false,
  titleSize,
  gap = spacing.sm,
  paddingX = spacing.md,
  scroll = true,
  scrollRef,
  children,
}: BottomSheetProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const isPageOpen = usePageIsOpen();
  return (
    <Modal visible={visible} animationType="slide" onRequestClose={onClose} aria-label={title}>
      <KeyboardAvoidingView behavior="padding" style={styles.window}>
        <SafeArea edges={['bottom']} style={styles.sheet}>
          <View style={styles.grabber} />
          <View style={[styles.header, { paddingHorizontal: paddingX }]}>
            <Heading
              size="h2"
              style={[styles.title, !!titleSize && { fontSize: titleSize, lineHeight: titleSize + 6 }]}
            >
              {title}
            </Heading>
            <PressSurface
              aria-label={translate('ui.components.bottomSheet.close')}
              onPress={onClose}
              radius={radius.md}
              ringOffset={-4}
              pressedOpacity={0.6}
              style={styles.close}
              contentStyle={styles.closeContent}
            >
              {closeIcon ? (
                <Icon name="x" size={22} color={colors.textSecondary} />
              ) : (
                <Text style={styles.closeLabel}>{translate('ui.components.bottomSheet.close')}</Text>
              )}
            </PressSurface>
          </View>
          {scroll ? (
            <ScrollView
              ref={scrollRef}
              keyboardShouldPersistTaps="handled"
              style={styles.body}
              contentContainerStyle={[styles.content, { gap, paddingHorizontal: paddingX }]}
            >
              {children}
            </ScrollView>
          ) : (
            children
          )}
        </SafeArea>
        <Pressable
          role="button"
          aria-label={translate('ui.components.bottomSheet.closeSheet')}
          onPress={onClose}
          style={styles.backdrop}
        />
      </KeyboardAvoidingView>
      {visible && isPageOpen && <SheetToast />}
    </Modal>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    window: { flex: 1, justifyContent: 'flex-end', backgroundColor: colors.overlay },
    backdrop: { position: 'absolute', inset: 0 },
    sheet: {
      width: '100%',
      maxWidth: layout.maxContentWidth,
      maxHeight: '80%',
      alignSelf: 'center',
      // The backdrop lies behind it and yet comes later, for keyboards and screen readers.
      zIndex: 1,
      borderTopLeftRadius: radius.sheet,
      borderTopRightRadius: radius.sheet,
      backgroundColor: colors.surfaceContainerLow,
    },
    grabber: {
      alignSelf: 'center',
      width: 32,
      height: 4,
      marginTop: 8,
      borderRadius: 2,
      backgroundColor: colors.onSurfaceVariant,
      opacity: 0.4,
    },
    header: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.md,
      paddingVertical: spacing.md,
    },
    title: { flex: 1 },
    // A full-sized target that takes no more room in the row than its word.
    close: { minWidth: touch.min, minHeight: touch.min, margin: -10 },
    closeContent: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: 10 },
    closeLabel: { ...typography.label, color: colors.textSecondary },
    body: { flexGrow: 0 },
    content: { paddingBottom: spacing.lg },
  }),
);
