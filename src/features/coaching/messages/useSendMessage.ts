import { conversationsQuery, sendMessage, threadQuery } from '../../../api/coaching/messages';
import { extractErrorCode } from '../../../api/http/errors';
import { useTranslate } from '../../../i18n/useTranslate';
import { showFailure } from '../../../ui/dialogs/showFailure';
import { useSendToThread } from '../../../ui/messages/useSendToThread';

/** `onSent` gets the text as it stood in the field. */
export const useSendMessage = (professionalId: string, onSent: (typed: string) => void) => {
  const translate = useTranslate();
  return useSendToThread({
    threadKey: threadQuery(professionalId).queryKey,
    send: (content) => sendMessage(professionalId, { content }),
    listKey: conversationsQuery().queryKey,
    onSent,
    onError: (failure) => {
      // The thread says so itself, in place of the field.
      if (extractErrorCode(failure) === 'coach_unavailable') return;
      showFailure(
        failure,
        translate('ui.coaching.messageThread.messageNotSent'),
        translate('ui.coaching.messageThread.tryAgain'),
      );
    },
  });
};
