import { useEffect, useRef } from 'react';
import type { AiCoachMessage } from '../../../api/ai-coach/aiCoach';
import { announce } from '../../../platform/announcements';

/** Has a screen reader say what the coach answers, but not what was there when the page was opened. */
export const useAnnouncedReplies = (messages: readonly AiCoachMessage[] | undefined) => {
  /** Undefined until the thread is read, null while it is empty. */
  const known = useRef<string | null>(undefined);
  useEffect(() => {
    if (!messages) return;
    const latest = messages.at(-1);
    const isFirstLook = known.current === undefined;
    if ((latest?.id ?? null) === known.current) return;
    known.current = latest?.id ?? null;
    if (!isFirstLook && latest?.role === 'assistant') announce(latest.content);
  }, [messages]);
};
