import type { CoachMessage } from '../../api/coaching/messages';

/** Whether a message whose answer was lost stands in the thread: one of the member's that wasn't there before. */
export const hasArrived = (
  content: string,
  before: readonly CoachMessage[],
  now: readonly CoachMessage[],
) => {
  const known = new Set(before.map(({ id }) => id));
  return now.some(
    (message) => message.sender === 'user' && message.content === content && !known.has(message.id),
  );
};

/** What stays in the field: only what was sent leaves it. */
export const leftAfterSending = (typed: string, sent: string) =>
  typed.startsWith(sent) ? typed.slice(sent.length).trimStart() : typed;
