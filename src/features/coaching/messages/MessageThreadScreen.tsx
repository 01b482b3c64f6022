import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { shouldShowError } from '../../../api/cache/shouldShowError';
import { type CoachMessageThread, threadQuery } from '../../../api/coaching/messages';
import { relationshipStatusQuery } from '../../../api/coaching/relationships';
import { useTranslate } from '../../../i18n/useTranslate';
import { firstName } from '../../../lib/firstName';
import type { MoreRoutes } from '../../../navigation/tabRoutes';
import { useKeepScreenOpen } from '../../../navigation/useKeepScreenOpen';
import { TextLink } from '../../../ui/buttons/TextLink';
import { Composer } from '../../../ui/messages/Composer';
import { leftAfterSending } from '../../../ui/messages/leftAfterSending';
import { MessageList } from '../../../ui/messages/MessageList';
import { ErrorState } from '../../../ui/screen/ErrorState';
import { PageSpinner } from '../../../ui/screen/PageSpinner';
import { ScreenContainer } from '../../../ui/screen/ScreenContainer';
import { useIsPageVisible } from '../../../ui/screen/useIsPageVisible';
import { Text } from '../../../ui/text/Text';
import { spacing, themed, typography } from '../../../ui/theme/theme';
import { roleLine } from '../page/roleLine';
import { ReportSheet } from './ReportSheet';
import { ThreadPerson } from './ThreadPerson';
import { toThreadMessages } from './toThreadMessages';
import { useReportAndBlock } from './useReportAndBlock';
import { useSendMessage } from './useSendMessage';

type Props = NativeStackScreenProps<MoreRoutes, 'MessageThread'>;

export function MessageThreadScreen({ navigation, route }: Props) {
  const styles = useStyles();
  const translate = useTranslate();
  const { professionalId, fullName } = route.params;
  const name = firstName(fullName);
  // What is asked for counts as read.
  const thread = useQuery({ ...threadQuery(professionalId), enabled: useIsPageVisible() });
  const { data: status } = useQuery(relationshipStatusQuery());
  const services = (status?.relationships ?? [])
    .filter((each) => each.professionalId === professionalId && each.status === 'active')
    .map(({ serviceType }) => serviceType);
  const { openMenu, offerReport, unblock, sheet } = useReportAndBlock(professionalId, fullName);
  const { data } = thread;
  const isEmpty = data?.messages.length === 0;
  return (
    <ScreenContainer
      title={translate('ui.coaching.messageThread.title')}
      backLabel={translate('ui.coaching.messageThread.back')}
      onBack={navigation.goBack}
      scroll={false}
    >
      <ThreadPerson
        fullName={fullName}
        role={translate(services.length ? roleLine(services) : 'ui.coaching.messageThread.roleProfessional')}
        onOpenMenu={() => openMenu(data?.blocked?.byMe ?? false)}
      />
      {!data && !shouldShowError(thread) ? (
        <PageSpinner style={styles.room} />
      ) : (
        <MessageList
          messages={toThreadMessages(data?.messages ?? [])}
          otherName={fullName}
          onHold={offerReport}
          holdHint={translate('ui.coaching.messageThread.longPressHint')}
        >
          {shouldShowError(thread) && <ErrorState onRetry={thread.refetch} />}
          {isEmpty && (
            <Text style={styles.empty}>{translate('ui.coaching.messageThread.emptyThread', { name })}</Text>
          )}
        </MessageList>
      )}
      <ThreadFooter thread={data} name={name} professionalId={professionalId} onUnblock={unblock} />
      <ReportSheet {...sheet} />
    </ScreenContainer>
  );
}

type ThreadFooterProps = {
  thread: CoachMessageThread | undefined;
  name: string;
  professionalId: string;
  onUnblock: () => void;
};

/** The field to write in, or why there is none. */
function ThreadFooter({ thread, name, professionalId, onUnblock }: ThreadFooterProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const [text, setText] = useState('');
  const { mutate: send, isPending } = useSendMessage(professionalId, (sent) =>
    setText((typed) => leftAfterSending(typed, sent)),
  );
  const { byMe = false, byThem = false } = thread?.blocked ?? {};
  const isClosed = byMe || byThem || thread?.coachUnavailable;
  useKeepScreenOpen(text !== '' && !isClosed);
  if (isClosed) {
    const reason = () => {
      if (byMe) return translate('ui.coaching.messageThread.youBlocked', { name });
      return translate(
        byThem ? 'ui.coaching.messageThread.messagesOff' : 'ui.coaching.messageThread.coachUnavailable',
      );
    };
    return (
      <View style={styles.notice}>
        <Text role="status" aria-live="polite" style={styles.noticeText}>
          {reason()}
        </Text>
        {byMe && <TextLink label={translate('ui.coaching.messageThread.unblock')} onPress={onUnblock} />}
      </View>
    );
  }
  return (
    <Composer
      hint={translate('coaching.messages.placeholder')}
      sendLabel={translate('coaching.messages.send')}
      text={text}
      onChange={setText}
      isSending={isPending}
      onSend={() => send(text)}
    />
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    room: { flex: 1 },
    empty: { ...typography.bodySmall, color: colors.textMuted, textAlign: 'center' },
    notice: { alignItems: 'center', gap: spacing.md, paddingVertical: spacing.md },
    noticeText: { ...typography.bodySmall, color: colors.textSecondary, textAlign: 'center' },
  }),
);
