import {
  type fetchTicketDetail,
  myTicketsQuery,
  sendTicketMessage,
  ticketDetailQuery,
} from '../../../api/help/supportTickets';
import { useTranslate } from '../../../i18n/useTranslate';
import { showFailure } from '../../../ui/dialogs/showFailure';
import type { ThreadMessage } from '../../../ui/messages/threadMessage';
import { useSendToThread } from '../../../ui/messages/useSendToThread';

/** The ticket's own message opens the thread. */
export const threadOf = ({
  ticket,
  messages,
}: Awaited<ReturnType<typeof fetchTicketDetail>>): ThreadMessage[] => [
  { id: ticket.id, isOwn: true, text: ticket.message, createdAt: ticket.createdAt },
  ...messages.map(({ id, sender, body, createdAt }) => ({
    id,
    isOwn: sender === 'user',
    text: body,
    createdAt,
  })),
];

/** `onSent` gets the text as it stood in the field. */
export const useSendReply = (ticketId: string, onSent: (typed: string) => void) => {
  const translate = useTranslate();
  return useSendToThread({
    threadKey: ticketDetailQuery(ticketId).queryKey,
    send: (body) => sendTicketMessage(ticketId, { body }),
    listKey: myTicketsQuery().queryKey,
    onSent,
    onError: (failure) =>
      showFailure(
        failure,
        translate('ui.more.supportTicketDetail.sendErrorTitle'),
        translate('ui.more.supportTicketDetail.sendErrorBody'),
      ),
  });
};
