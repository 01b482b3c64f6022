import { type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, ScrollView, StyleSheet } from 'react-native';
import { spacing } from '../theme/theme';
import { MessageBubble, type MessageBubbleProps } from './MessageBubble';
import type { ThreadMessage } from './threadMessage';
import { useAnnouncedReplies } from './useAnnouncedReplies';

/** As many as fill some screens. Years of messages would take long to draw. */
const PAGE = 50;
/** Nearer to an end than this counts as being there. */
const NEAR = 80;

type MessageListProps = Pick<MessageBubbleProps, 'otherName' | 'onHold' | 'holdHint'> & {
  messages: readonly ThreadMessage[];
  /** Above the messages. */
  children?: ReactNode;
};

/** Opens at the newest message and stays there, unless the member has gone up to read what was said before. */
export function MessageList({ messages, children, ...bubble }: MessageListProps) {
  const list = useRef<ScrollView>(null);
  const isAtEnd = useRef(true);
  const [shown, setShown] = useState(PAGE);

  const latest = messages.at(-1);
  useAnnouncedReplies(latest ?? null);
  const showEnd = () => {
    if (isAtEnd.current) list.current?.scrollToEnd({ animated: false });
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new message is the reason to look
  useLayoutEffect(() => {
    // Whoever has just written wants to see it stand there.
    if (latest?.isOwn) isAtEnd.current = true;
    showEnd();
  }, [latest?.id]);

  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    isAtEnd.current = contentSize.height - layoutMeasurement.height - contentOffset.y < NEAR;
    if (contentOffset.y >= NEAR || shown >= messages.length) return;
    // At the very top a browser would show what comes in above, not what was being read.
    if (contentOffset.y <= 0) list.current?.scrollTo({ y: 1, animated: false });
    setShown(shown + PAGE);
  };
  return (
    <ScrollView
      ref={list}
      onScroll={onScroll}
      // With fewer events a phone leaves out the last ones: a list thrown to its top would bring no older messages.
      scrollEventThrottle={16}
      // A keyboard that comes up, or a larger field, takes room from below.
      onLayout={showEnd}
      onContentSizeChange={showEnd}
      // Browsers keep the place by themselves when older messages come in above it.
      maintainVisibleContentPosition={{ minIndexForVisible: 0 }}
      keyboardShouldPersistTaps="handled"
      style={styles.list}
      contentContainerStyle={styles.content}
    >
      {children}
      {messages.slice(-shown).map((message) => (
        <MessageBubble key={message.id} {...message} {...bubble} />
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  // Few messages rest on the field below them.
  content: { flexGrow: 1, justifyContent: 'flex-end', gap: spacing.sm, paddingVertical: spacing.sm },
});
