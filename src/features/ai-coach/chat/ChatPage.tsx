import { useQuery } from '@tanstack/react-query';
import { useCallback, useState } from 'react';
import { ActivityIndicator, ScrollView, StyleSheet, View } from 'react-native';
import { type AiCoachMessage, aiCoachMessagesQuery } from '../../../api/ai-coach/aiCoach';
import { shouldShowError } from '../../../api/cache/shouldShowError';
import { useTranslate } from '../../../i18n/useTranslate';
import { BRAND_NAME } from '../../../lib/brand';
import { EarlyTapGuard } from '../../../ui/buttons/EarlyTapGuard';
import { TextLink } from '../../../ui/buttons/TextLink';
import { Card } from '../../../ui/cards/Card';
import { useAnnouncedReplies } from '../../../ui/messages/useAnnouncedReplies';
import { ErrorState } from '../../../ui/screen/ErrorState';
import { ScreenContainer } from '../../../ui/screen/ScreenContainer';
import { Text } from '../../../ui/text/Text';
import { useTextScale } from '../../../ui/theme/textScale';
import { spacing, themed, typography, useTheme } from '../../../ui/theme/theme';
import { useIsEmpty } from '../sending/typedText';
import type { Sending } from '../sending/useSending';
import { LimitSheet } from '../sheets/LimitSheet';
import { ReportSheet } from '../sheets/ReportSheet';
import { SettingsSheet } from '../sheets/SettingsSheet';
import { WhyThisSheet } from '../sheets/WhyThisSheet';
import { ChatHeader } from './ChatHeader';
import { Composer } from './Composer';
import { PromptRow } from './PromptRow';
import { PROMPT_CHIPS, quickRepliesFor } from './prompts';
import { Thread } from './Thread';

type ChatPageProps = { sending: Sending; onBack: () => void };

const NOTHING_SAID: readonly AiCoachMessage[] = [];

export function ChatPage({ sending, onBack }: ChatPageProps) {
  const { typed, underWay, unread, isAtLimit, sendTyped, sendPrompt } = sending;
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const thread = useQuery(aiCoachMessagesQuery());
  const { data, isPending, refetch } = thread;
  const [isInSettings, setIsInSettings] = useState(false);
  const [isLimitExplained, setIsLimitExplained] = useState(false);
  const [explained, setExplained] = useState<AiCoachMessage | null>(null);
  const [reported, setReported] = useState<AiCoachMessage | null>(null);
  const [isFocused, setIsFocused] = useState(false);
  // What stands typed counts, too: in a browser a press on "Send" leaves the field, and mustn't move the button away.
  const isTyping = !useIsEmpty(typed) || isFocused;
  // Above the keyboard there is no room for all of it in large letters.
  const isNarrow = useTextScale() > 1.2 && isTyping;
  const retry = useCallback(() => void refetch(), [refetch]);

  const messages = data?.messages ?? NOTHING_SAID;
  const latest = messages.at(-1);
  useAnnouncedReplies(
    data && (latest ? { id: latest.id, isOwn: latest.role === 'user', text: latest.content } : null),
  );
  const isSending = underWay !== undefined;
  const quickReplies = !isSending && latest?.role === 'assistant' ? quickRepliesFor(latest) : [];
  const isEmpty = messages.length === 0 && !isSending && unread === undefined;

  return (
    <ScreenContainer
      scroll={false}
      crowded
      header={<ChatHeader onBack={onBack} onOpenSettings={() => setIsInSettings(true)} />}
    >
      {!isNarrow && (
        <PromptRow
          prompts={PROMPT_CHIPS.map(({ label, text: key }) => ({
            label: translate(label),
            text: translate(key),
          }))}
          disabled={isSending || isAtLimit}
          onChoose={sendPrompt}
        />
      )}
      {isPending ? (
        <View style={styles.middle}>
          <ActivityIndicator
            size="large"
            color={colors.aiAccent}
            aria-label={translate('ui.components.skeleton.loading')}
          />
        </View>
      ) : shouldShowError(thread) && !data ? (
        <View style={styles.middle}>
          <ErrorState onRetry={retry} />
        </View>
      ) : isEmpty ? (
        // In large letters it is higher than its place, and would lie over the prompts and the field.
        <ScrollView
          showsVerticalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={styles.greeting}
        >
          <Card style={styles.welcome}>
            <Text style={styles.welcomeTitle}>
              {translate('ui.recover.aiCoach.emptyTitle', { brand: BRAND_NAME })}
            </Text>
            <Text style={styles.welcomeBody}>{translate('ui.recover.aiCoach.emptyBody')}</Text>
          </Card>
        </ScrollView>
      ) : (
        <Thread
          messages={messages}
          underWay={underWay}
          unread={unread}
          onRetry={unread !== undefined || shouldShowError(thread) ? retry : undefined}
          onWhy={setExplained}
          onReport={setReported}
        />
      )}
      <View style={styles.foot}>
        {quickReplies.length > 0 && !isNarrow && (
          <EarlyTapGuard key={latest?.id}>
            <PromptRow
              prompts={quickReplies.map((key) => ({ label: translate(key), text: translate(key) }))}
              disabled={isAtLimit}
              onChoose={sendPrompt}
            />
          </EarlyTapGuard>
        )}
        {isAtLimit && (
          <TextLink
            label={translate('ui.recover.aiCoach.limitNotice')}
            spokenLabel={translate('ui.recover.aiCoach.limitA11y')}
            onPress={() => setIsLimitExplained(true)}
          />
        )}
        <Composer
          typed={typed}
          onSend={sendTyped}
          onFocusChange={setIsFocused}
          isClosed={isSending || isAtLimit}
          isSending={isSending}
        />
        {!isNarrow && (
          <Text style={styles.disclaimer}>
            {translate('ui.recover.aiCoach.disclaimer', { brand: BRAND_NAME })}
          </Text>
        )}
      </View>
      <WhyThisSheet message={explained} onClose={() => setExplained(null)} />
      <ReportSheet message={reported} onClose={() => setReported(null)} />
      <LimitSheet visible={isLimitExplained} onClose={() => setIsLimitExplained(false)} />
      <SettingsSheet visible={isInSettings} isEmpty={isEmpty} onClose={() => setIsInSettings(false)} />
    </ScreenContainer>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    middle: { flex: 1, justifyContent: 'center' },
    greeting: { flexGrow: 1, justifyContent: 'center' },
    welcome: { gap: spacing.sm },
    welcomeTitle: { ...typography.h3, color: colors.textPrimary },
    welcomeBody: { ...typography.bodySmall, color: colors.textSecondary },
    foot: { gap: spacing.sm, paddingBottom: spacing.sm },
    disclaimer: { ...typography.meta, textAlign: 'center', color: colors.textMuted },
  }),
);
