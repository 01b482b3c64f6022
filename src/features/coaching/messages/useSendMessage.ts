import { useMutation, useQueryClient } from '@tanstack/react-query';
import { conversationsQuery, sendMessage, threadQuery } from '../../../api/coaching/messages';
import { extractErrorCode, extractErrorMessage, isRefusal } from '../../../api/http/errors';
import { useTranslate } from '../../../i18n/useTranslate';
import { showNotice } from '../../../ui/dialogs/showNotice';
import { hasArrived } from '../../../ui/messages/sentMessages';

/** `onSent` gets the text as it stood in the field. */
export const useSendMessage = (professionalId: string, onSent: (typed: string) => void) => {
  const translate = useTranslate();
  const cache = useQueryClient();
  const thread = threadQuery(professionalId);

  const send = async (content: string) => {
    const before = cache.getQueryData(thread.queryKey)?.messages;
    try {
      await sendMessage(professionalId, { content });
    } catch (failure) {
      if (isRefusal(failure) || !before) throw failure;
      // Only the answer may be lost. Asked to try again, the member would say it twice.
      const now = await cache.fetchQuery({ ...thread, staleTime: 0 }).catch(() => null);
      if (!now || !hasArrived(content, before, now.messages)) throw failure;
    }
  };

  return useMutation({
    mutationFn: (typed: string) => send(typed.trim()),
    onSuccess: (_, typed) => onSent(typed),
    onError: (failure) => {
      // The thread says so itself, in place of the field.
      if (extractErrorCode(failure) === 'coach_unavailable') return;
      showNotice(
        translate('ui.coaching.messageThread.messageNotSent'),
        extractErrorMessage(failure, translate('ui.coaching.messageThread.tryAgain')),
      );
    },
    // With the thread as it is now: the next message is told from this one by what stands there.
    onSettled: () =>
      Promise.all([
        cache.invalidateQueries({ queryKey: thread.queryKey }),
        cache.invalidateQueries({ queryKey: conversationsQuery().queryKey }),
      ]),
  });
};
