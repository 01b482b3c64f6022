import { useEffect, useRef } from 'react';
import type { AiCoachMessage } from '../../../api/ai-coach/aiCoach';
import { announce } from '../../../platform/announcements';

/** Has a screen reader say what the coach answers, but not what was there when the page was opened. */
export const useAnnouncedReplies = (latest: AiCoachMessage | undefined) => {
  const known = useRef(latest?.id);
  useEffect(() => {
    if (!latest || latest.id === known.current) return;
    const isFirst = known.current === undefined;
    known.current = latest.id;
    if (!isFirst && latest.role === 'assistant') announce(latest.content);
  }, [latest]);
};
