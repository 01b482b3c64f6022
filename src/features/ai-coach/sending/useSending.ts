import { useMutation, useMutationState, useQuery, useQueryClient } from '@tanstack/react-query';
import { useEffect, useRef, useState } from 'react';
import { aiCoachMessagesQuery, aiCoachUsageQuery } from '../../../api/ai-coach/aiCoach';
import { extractErrorStatus } from '../../../api/http/errors';
import { useAuth } from '../../../auth/AuthProvider';
import { draftOwner } from '../../../auth/drafts';
import { clock } from '../../../platform/clock';
import { type AiCoachDraft, clearDraft, loadDraft, newClientId } from './aiCoachDraft';
import { isAtLimit } from './isAtLimit';
import { hasArrived, type Outgoing, sendMessage } from './sendMessage';
import { createTypedText } from './typedText';

const SENDING = ['ai-coach', 'send'];

/** The member's message: what they type, the way to the server, and what failed on it. */
export const useSending = () => {
  const cache = useQueryClient();
  const userId = useAuth().user?.id;
  const { data: usage } = useQuery(aiCoachUsageQuery());
  const thread = useQuery(aiCoachMessagesQuery());
  const messages = thread.data?.messages;
  const [typed] = useState(createTypedText);
  const [isPaused, setIsPaused] = useState(false);
  const [refusedAt, setRefusedAt] = useState<number | null>(null);
  const [draft, setDraft] = useState<AiCoachDraft | null>(null);
  const [sent, setSent] = useState<{ text: string; at: number } | null>(null);
  /** Of the typed message that the server may have, for as long as it isn't known to have it. */
  const lastId = useRef<{ userId: string; clientId: string } | null>(null);

  const { mutate } = useMutation({
    mutationKey: SENDING,
    mutationFn: (outgoing: Outgoing) => sendMessage(outgoing, cache),
    onSuccess: (at, { text, isTyped }) => {
      setSent({ text, at });
      if (!isTyped) return;
      lastId.current = null;
      setDraft(null);
    },
    onError: (failure, { text, clientId, isTyped }) => {
      if (isTyped) {
        typed.set(text);
        setDraft({ text, clientId, savedAt: clock.now().toISOString() });
      }
      if (extractErrorStatus(failure) !== 429) return setIsPaused(true);
      setRefusedAt(clock.now().getTime());
      void cache.invalidateQueries({ queryKey: aiCoachUsageQuery().queryKey });
    },
  });
  // Also one that was sent before the page was closed and opened again.
  const [underWay] = useMutationState({
    filters: { mutationKey: SENDING, status: 'pending' },
    select: ({ state }) => state.variables as Outgoing,
  });
  const isSending = underWay !== undefined;

  const restoredFor = useRef<string>(undefined);
  useEffect(() => {
    if (!userId || isSending || restoredFor.current === userId) return;
    let isCurrent = true;
    void loadDraft(draftOwner(userId)).then((stored) => {
      if (!isCurrent) return;
      restoredFor.current = userId;
      if (!stored) return;
      lastId.current = { userId, clientId: stored.clientId };
      setDraft(stored);
      // Read late, it must not take the place of what the member has begun to type.
      if (!typed.current()) typed.set(stored.text);
    });
    return () => {
      isCurrent = false;
    };
  }, [userId, isSending, typed]);

  const draftHasArrived = draft !== null && messages !== undefined && hasArrived(draft, messages);
  useEffect(() => {
    if (!draft || !draftHasArrived) return;
    lastId.current = null;
    setDraft(null);
    setIsPaused(false);
    if (typed.current().trim() === draft.text) typed.set('');
    if (userId) void clearDraft(draftOwner(userId));
  }, [draftHasArrived, draft, userId, typed]);

  const send = (written: string, isTyped: boolean) => {
    const trimmed = written.trim();
    if (!trimmed || cache.isMutating({ mutationKey: SENDING })) return;
    const former = isTyped && lastId.current?.userId === userId ? lastId.current?.clientId : undefined;
    const clientId = former ?? newClientId(clock.now().getTime());
    if (isTyped) {
      lastId.current = userId ? { userId, clientId } : null;
      typed.set('');
    }
    setIsPaused(false);
    setRefusedAt(null);
    mutate({ text: trimmed, clientId, isTyped, owner: isTyped && userId ? draftOwner(userId) : null });
  };

  return {
    typed,
    draft,
    /** Until it is on the screen together with its answer. */
    underWay: underWay && !hasArrived(underWay, messages ?? []) ? underWay.text : undefined,
    /** The server has it, but the conversation couldn't be read since. */
    unread: sent && thread.dataUpdatedAt < sent.at ? sent.text : undefined,
    isAtLimit: isAtLimit(usage, refusedAt),
    isPaused,
    goOn: () => setIsPaused(false),
    sendTyped: () => send(typed.current(), true),
    sendPrompt: (prompt: string) => send(prompt, false),
  };
};

export type Sending = ReturnType<typeof useSending>;
