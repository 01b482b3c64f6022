import { memo, useEffect, useMemo, useRef } from 'react';
import { ActivityIndicator, FlatList, StyleSheet, View } from 'react-native';
import type { AiCoachMessage } from '../../../api/ai-coach/aiCoach';
import { useTranslate } from '../../../i18n/useTranslate';
import { ErrorState } from '../../../ui/screen/ErrorState';
import { Text } from '../../../ui/text/Text';
import { spacing, themed, typography, useTheme } from '../../../ui/theme/theme';
import { Bubble } from './Bubble';
import { MessageBubble } from './MessageBubble';

type Exchange = { id: string; messages: AiCoachMessage[] };

/** What the member said together with what the coach answered, the latest first. */
const exchangesOf = (messages: readonly AiCoachMessage[]): Exchange[] => {
  const exchanges: Exchange[] = [];
  for (const message of messages) {
    const last = exchanges.at(-1);
    if (last && message.role !== 'user') last.messages.push(message);
    else exchanges.push({ id: message.id, messages: [message] });
  }
  return exchanges.reverse();
};

type LatestPartProps = {
  /** What the member has just sent. */
  underWay?: string;
  /** What the server has, though the latest messages couldn't be read since. */
  unread?: string;
  /** Set where they couldn't be read. */
  onRetry?: () => void;
};

type ThreadProps = LatestPartProps & {
  messages: readonly AiCoachMessage[];
  onWhy: (message: AiCoachMessage) => void;
  onReport: (message: AiCoachMessage) => void;
};

/**
 * Its rows are counted from the end, so that a long conversation opens there and stays there, and a member who reads
 * what was said before stays at their place, whatever changes its height. Each row is a question with its answer, since a
 * screen reader takes the rows in the order of their count. Typing doesn't wait for it.
 */
export const Thread = memo(function Thread({ messages, onWhy, onReport, ...latest }: ThreadProps) {
  const list = useRef<FlatList<Exchange>>(null);
  const exchanges = useMemo(() => exchangesOf(messages), [messages]);
  const { underWay, unread, onRetry } = latest;
  const isAllRead = underWay === undefined && unread === undefined && !onRetry;
  const newest = underWay ?? messages.at(-1)?.id;
  const room = useRef(0);
  const answer = useRef({ id: '', height: 0 });
  // Where the list stands; null once the member has moved it.
  const offset = useRef<number | null>(0);
  /** An answer that is higher than its place is read from its beginning, where it says whom to call. */
  const showLatest = () => {
    if (offset.current === null) return;
    const isMeasured = room.current > 0 && answer.current.id === messages.at(-1)?.id;
    const hidden = answer.current.height + 2 * spacing.md - room.current;
    offset.current = isAllRead && isMeasured ? Math.max(0, hidden) : 0;
    list.current?.scrollToOffset({ offset: offset.current, animated: false });
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: whoever writes wants to see the answer
  useEffect(() => {
    offset.current = 0;
    showLatest();
  }, [newest]);
  return (
    <FlatList
      ref={list}
      inverted
      data={exchanges}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => (
        <View style={styles.exchange}>
          {item.messages.map((message) => (
            <View
              key={message.id}
              onLayout={({ nativeEvent }) => {
                if (message !== messages.at(-1)) return;
                answer.current = { id: message.id, height: nativeEvent.layout.height };
                showLatest();
              }}
            >
              <MessageBubble message={message} onWhy={onWhy} onReport={onReport} />
            </View>
          ))}
        </View>
      )}
      onLayout={({ nativeEvent }) => {
        room.current = nativeEvent.layout.height;
        showLatest();
      }}
      onScroll={({ nativeEvent }) => {
        const isWhereItWas = Math.abs(nativeEvent.contentOffset.y - (offset.current ?? 0)) <= 2;
        if (!isWhereItWas) offset.current = null;
      }}
      ListHeaderComponent={isAllRead ? null : <LatestPart {...latest} />}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={styles.list}
      contentContainerStyle={styles.content}
    />
  );
});

function LatestPart({ underWay, unread, onRetry }: LatestPartProps) {
  const { colors } = useTheme();
  const own = useStyles();
  const translate = useTranslate();
  const sent = underWay ?? unread;
  return (
    <View style={styles.exchange}>
      {sent !== undefined && (
        <Bubble isMine>
          <Text style={own.sent}>{sent}</Text>
        </Bubble>
      )}
      {underWay !== undefined ? (
        <Bubble>
          <ActivityIndicator
            size="small"
            color={colors.aiAccent}
            aria-label={translate('ui.components.skeleton.loading')}
          />
        </Bubble>
      ) : (
        onRetry && <ErrorState onRetry={onRetry} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  content: { gap: spacing.md, paddingVertical: spacing.md },
  exchange: { gap: spacing.md },
});

const useStyles = themed((colors) =>
  StyleSheet.create({ sent: { ...typography.body, color: colors.textOnAccent } }),
);
