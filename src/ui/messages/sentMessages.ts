import type { ThreadMessage } from './threadMessage';

/** Whether a message whose answer was lost stands in the thread: one of the member's that wasn't there before. */
export const hasArrived = (text: string, before: readonly ThreadMessage[], now: readonly ThreadMessage[]) => {
  const known = new Set(before.map(({ id }) => id));
  return now.some((message) => message.isOwn && message.text === text && !known.has(message.id));
};

/** What stays in the field: only what was sent leaves it. */
export const leftAfterSending = (typed: string, sent: string) =>
  typed.startsWith(sent) ? typed.slice(sent.length).trimStart() : typed;
