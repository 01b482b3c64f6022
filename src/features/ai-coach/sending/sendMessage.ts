import type { QueryClient } from '@tanstack/react-query';
import {
  type AiCoachMessage,
  aiCoachMessagesQuery,
  aiCoachUsageQuery,
  fetchAiCoachMessages,
  sendAiCoachMessage,
} from '../../../api/ai-coach/aiCoach';
import { isOfflineError, isRefusal } from '../../../api/http/errors';
import type { DraftOwner } from '../../../auth/drafts';
import { withTimeout } from '../../../lib/withTimeout';
import { clock } from '../../../platform/clock';
import { type AiCoachDraft, clearDraft, saveDraft } from './aiCoachDraft';

export type Outgoing = {
  text: string;
  clientId: string;
  /** Whose draft it is; none for a prompt, which can be tapped again. */
  owner: DraftOwner | null;
  isTyped: boolean;
};

/** Whether the server has a message, whatever became of its answer. */
export const hasArrived = (
  { text, clientId }: Pick<AiCoachDraft, 'text' | 'clientId'>,
  messages: readonly AiCoachMessage[],
) => messages.some((message) => message.clientId === clientId && message.content === text);

/** Longer, and the member would rather know that it has failed. */
const LOOKING_MS = 5000;

const arrivedAfterAll = async (outgoing: Outgoing, failure: unknown) => {
  if (isRefusal(failure) || isOfflineError(failure)) return false;
  try {
    return hasArrived(outgoing, (await withTimeout(LOOKING_MS, fetchAiCoachMessages())).messages);
  } catch {
    return false;
  }
};

/**
 * What was typed is on the phone before it leaves, and until the server has it: the app may be closed any time. Gives when
 * the server had it.
 */
export const sendMessage = async (outgoing: Outgoing, cache: QueryClient): Promise<number> => {
  const { text, clientId, owner } = outgoing;
  const keep = () => owner && saveDraft(owner, { text, clientId, savedAt: clock.now().toISOString() });
  await keep();
  try {
    await sendAiCoachMessage(text, clientId);
  } catch (failure) {
    if (!(await arrivedAfterAll(outgoing, failure))) {
      await keep();
      throw failure;
    }
  }
  const arrivedAt = Date.now();
  if (owner) await clearDraft(owner);
  // Until the thread is there, the message is still shown as under way. What can't be read now is no failed message.
  await cache.invalidateQueries({ queryKey: aiCoachMessagesQuery().queryKey });
  void cache.invalidateQueries({ queryKey: aiCoachUsageQuery().queryKey });
  return arrivedAt;
};
