import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { BRAND_NAME } from '../../../lib/brand';
import { AiMark } from '../../../ui/marks/AiMark';
import { radius, spacing, themed } from '../../../ui/theme/theme';

type BubbleProps = { isMine?: boolean; children: ReactNode };

/** What one of the two says: the member on the right, the coach on the left beside its mark. */
export function Bubble({ isMine = false, children }: BubbleProps) {
  const styles = useStyles();
  const translate = useTranslate();
  return (
    <View
      role="group"
      aria-label={
        isMine
          ? translate('ui.components.messageBubble.you')
          : translate('ui.recover.aiCoach.headerTitle', { brand: BRAND_NAME })
      }
      style={[styles.row, isMine && styles.myRow]}
    >
      {!isMine && <AssistantAvatar />}
      <View style={[styles.bubble, isMine && styles.mine]}>{children}</View>
    </View>
  );
}

function AssistantAvatar() {
  const styles = useStyles();
  return (
    <View aria-hidden style={styles.avatar}>
      <AiMark size={14} />
    </View>
  );
}

const AVATAR = 24;

const useStyles = themed((colors) =>
  StyleSheet.create({
    row: { flexDirection: 'row', alignItems: 'flex-end', gap: spacing.sm, maxWidth: '88%' },
    myRow: { alignSelf: 'flex-end' },
    bubble: {
      flexShrink: 1,
      gap: spacing.xs,
      paddingHorizontal: spacing.md,
      paddingVertical: 10,
      borderRadius: radius.card,
      borderBottomLeftRadius: radius.xs,
      backgroundColor: colors.surface,
    },
    mine: {
      borderBottomLeftRadius: radius.card,
      borderBottomRightRadius: radius.xs,
      backgroundColor: colors.accent,
    },
    avatar: {
      width: AVATAR,
      height: AVATAR,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: AVATAR / 2,
      backgroundColor: colors.aiSurface,
    },
  }),
);
