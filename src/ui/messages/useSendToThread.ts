import { type QueryKey, useMutation, useQueryClient } from '@tanstack/react-query';

type Thread = {
  threadKey: QueryKey;
  send: (text: string) => Promise<void>;
  /** Of the list that shows how each thread stands. */
  listKey: QueryKey;
  /** Gets the text as it stood in the field. */
  onSent: (typed: string) => void;
  onError: (failure: Error) => void;
};

/** Sends what the member has typed. */
export const useSendToThread = ({ threadKey, send, listKey, onSent, onError }: Thread) => {
  const cache = useQueryClient();

  return useMutation({
    mutationFn: (typed: string) => send(typed.trim()),
    onSuccess: (_, typed) => onSent(typed),
    onError,
    onSettled: () =>
      Promise.all([
        cache.invalidateQueries({ queryKey: threadKey }),
        cache.invalidateQueries({ queryKey: listKey }),
      ]),
  });
};
