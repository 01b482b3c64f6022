import { memo } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { useTranslate } from '../../i18n/useTranslate';
import { formatTimeOfDay } from '../../lib/dates/clockTimes';
import { Pressable } from '../buttons/Pressable';
import { Text } from '../text/Text';
import { radius, spacing, themed, typography } from '../theme/theme';
import type { ThreadMessage } from './threadMessage';

export type MessageBubbleProps = ThreadMessage & {
  /** Whose the messages are that aren't the member's own: a screen reader says it before each. */
  otherName: string;
  /** After a long press on what somebody else wrote. */
  onHold?: (messageId: string) => void;
  holdHint?: string;
};

/** Drawn anew only when the message changes: the thread asks again every few seconds. */
export const MessageBubble = memo(function MessageBubble({
  id,
  isOwn,
  otherName,
  text,
  createdAt,
  removed = false,
  onHold,
  holdHint,
}: MessageBubbleProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const body = (
    <>
      <Text
        style={[
          styles.text,
          isOwn && styles.ownText,
          removed && styles.removed,
          removed && !isOwn && styles.muted,
        ]}
      >
        {text}
      </Text>
      <Text style={[styles.time, isOwn && styles.ownText]}>{formatTimeOfDay(createdAt)}</Text>
    </>
  );
  return (
    <View
      role="group"
      aria-label={isOwn ? translate('ui.components.messageBubble.you') : otherName}
      style={[styles.place, isOwn && styles.ownPlace]}
    >
      {isOwn || removed || !onHold ? (
        <View style={[styles.bubble, isOwn && styles.own]}>{body}</View>
      ) : (
        <Pressable
          accessibilityHint={holdHint}
          // In a browser there is nothing to press with a key; the menu above reports, too.
          tabIndex={Platform.OS === 'web' ? -1 : undefined}
          delayLongPress={350}
          onLongPress={() => onHold(id)}
          style={styles.bubble}
        >
          {body}
        </Pressable>
      )}
    </View>
  );
});

const useStyles = themed((colors) =>
  StyleSheet.create({
    place: { alignSelf: 'flex-start', maxWidth: '80%' },
    ownPlace: { alignSelf: 'flex-end' },
    bubble: {
      gap: 2,
      paddingHorizontal: 12,
      paddingVertical: spacing.sm,
      borderWidth: 1,
      borderColor: colors.border,
      borderRadius: radius.large,
      backgroundColor: colors.surface,
    },
    own: { borderColor: colors.accent, backgroundColor: colors.accent },
    text: { ...typography.bodySmall, color: colors.textPrimary },
    ownText: { color: colors.textOnAccent },
    removed: { fontStyle: 'italic' },
    muted: { color: colors.textMuted },
    time: {
      ...typography.meta,
      fontSize: 11,
      lineHeight: 15,
      color: colors.textSecondary,
      textAlign: 'right',
    },
  }),
);
