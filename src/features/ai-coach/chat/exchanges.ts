import type { AiCoachMessage } from '../../../api/ai-coach/aiCoach';

export type Exchange = { id: string; messages: AiCoachMessage[] };

/** What the member said together with what the coach answered, the latest first. */
export const exchangesOf = (messages: readonly AiCoachMessage[]): Exchange[] => {
  const exchanges: Exchange[] = [];
  for (const message of messages) {
    const last = exchanges.at(-1);
    if (last && message.role !== 'user') last.messages.push(message);
    else exchanges.push({ id: message.id, messages: [message] });
  }
  return exchanges.reverse();
};
