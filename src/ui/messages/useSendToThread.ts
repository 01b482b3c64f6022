import { type FetchQueryOptions, type QueryKey, useMutation, useQueryClient } from '@tanstack/react-query';
import { isRefusal } from '../../api/http/errors';
import { hasArrived } from './sentMessages';
import type { ThreadMessage } from './threadMessage';

type Thread<Answer> = {
  query: FetchQueryOptions<Answer, Error, Answer, string[]>;
  messagesOf: (answer: Answer) => readonly ThreadMessage[];
  send: (text: string) => Promise<void>;
  /** Of the list that shows how each thread stands. */
  listKey: QueryKey;
  /** Gets the text as it stood in the field. */
  onSent: (typed: string) => void;
  onError: (failure: Error) => void;
};

/** Sends what the member has typed, once, also where the answer gets lost. */
export const useSendToThread = <Answer>({
  query,
  messagesOf,
  send,
  listKey,
  onSent,
  onError,
}: Thread<Answer>) => {
  const cache = useQueryClient();

  const sendOnce = async (text: string) => {
    const before = cache.getQueryData<Answer>(query.queryKey);
    try {
      await send(text);
    } catch (failure) {
      if (isRefusal(failure) || !before) throw failure;
      // Only the answer may be lost. Asked to try again, the member would say it twice.
      const now = await cache.fetchQuery({ ...query, staleTime: 0 }).catch(() => null);
      if (!now || !hasArrived(text, messagesOf(before), messagesOf(now))) throw failure;
    }
  };

  return useMutation({
    mutationFn: (typed: string) => sendOnce(typed.trim()),
    onSuccess: (_, typed) => onSent(typed),
    onError,
    // With the thread as it is now: the next message is told from this one by what stands there.
    onSettled: () =>
      Promise.all([
        cache.invalidateQueries({ queryKey: query.queryKey }),
        cache.invalidateQueries({ queryKey: listKey }),
      ]),
  });
};
