import { useEffect, useRef } from 'react';
import { announce } from '../../platform/announcements';
import type { ThreadMessage } from './threadMessage';

type Latest = Pick<ThreadMessage, 'id' | 'isOwn' | 'text'>;

/**
 * Has a screen reader say what the other one answers, but not what was there when the page was opened. `latest` is undefined
 * until the thread is read, null while it is empty.
 */
export const useAnnouncedReplies = (latest: Latest | null | undefined) => {
  const known = useRef<string | null>(undefined);
  useEffect(() => {
    const isFirstLook = known.current === undefined;
    if (latest === undefined || (latest?.id ?? null) === known.current) return;
    known.current = latest?.id ?? null;
    if (!isFirstLook && latest && !latest.isOwn) announce(latest.text);
  }, [latest]);
};
