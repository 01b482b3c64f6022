import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { shouldShowError } from '../../../api/cache/shouldShowError';
import { ticketDetailQuery } from '../../../api/help/supportTickets';
import { useTranslate } from '../../../i18n/useTranslate';
import { BRAND_NAME } from '../../../lib/brand';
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
import { TicketHeader } from './TicketHeader';
import { threadOf, useSendReply } from './useSendReply';

type Props = NativeStackScreenProps<MoreRoutes, 'SupportTicketDetail'>;

export function SupportTicketDetailScreen({ navigation, route }: Props) {
  const translate = useTranslate();
  const { ticketId } = route.params;
  // What is asked for counts as read.
  const thread = useQuery({ ...ticketDetailQuery(ticketId), enabled: useIsPageVisible() });
  const { data } = thread;
  const [text, setText] = useState('');
  useKeepScreenOpen(text !== '');
  const { mutate: send, isPending } = useSendReply(ticketId, (sent) =>
    setText((typed) => leftAfterSending(typed, sent)),
  );
  return (
    <ScreenContainer
      scroll={false}
      header={<TextLink label={translate('ui.more.supportTicketDetail.back')} onPress={navigation.goBack} />}
    >
      {data && <TicketHeader {...data.ticket} />}
      {!data && !shouldShowError(thread) ? (
        <PageSpinner style={styles.room} />
      ) : (
        <MessageList messages={data ? threadOf(data) : []} otherName={BRAND_NAME}>
          {shouldShowError(thread) && <ErrorState onRetry={thread.refetch} />}
        </MessageList>
      )}
      <Composer
        hint={translate('ticket.reply')}
        sendLabel={translate('ticket.send')}
        text={text}
        onChange={setText}
        isSending={isPending}
        onSend={() => send(text)}
      />
    </ScreenContainer>
  );
}

const styles = StyleSheet.create({ room: { flex: 1 } });
