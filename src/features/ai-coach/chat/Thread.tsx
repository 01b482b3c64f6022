import { memo, useMemo } from 'react';
import { ActivityIndicator, FlatList, StyleSheet, View } from 'react-native';
import type { AiCoachMessage } from '../../../api/ai-coach/aiCoach';
import { useTranslate } from '../../../i18n/useTranslate';
import { ErrorState } from '../../../ui/screen/ErrorState';
import { Text } from '../../../ui/text/Text';
import { spacing, themed, typography, useTheme } from '../../../ui/theme/theme';
import { Bubble } from './Bubble';
import { MessageBubble } from './MessageBubble';
import { useLatestInSight } from './useLatestInSight';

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
  const exchanges = useMemo(() => exchangesOf(messages), [messages]);
  const { underWay, unread, onRetry } = latest;
  const isAllRead = underWay === undefined && unread === undefined && !onRetry;
  const latestId = messages.at(-1)?.id;
  const { list, onListLayout, onAnswerLayout, onScroll } = useLatestInSight<Exchange>(
    underWay ?? latestId,
    isAllRead ? latestId : undefined,
  );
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
              onLayout={(event) => message.id === latestId && onAnswerLayout(message.id, event)}
            >
              <MessageBubble message={message} onWhy={onWhy} onReport={onReport} />
            </View>
          ))}
        </View>
      )}
      onLayout={onListLayout}
      onScroll={onScroll}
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
