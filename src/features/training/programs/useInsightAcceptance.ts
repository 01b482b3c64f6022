import { useEffect, useState } from 'react';
import { insightKey, noteAccepted, wasAccepted } from './acceptedInsights';

/** Whether the member has put away what was said of this week; undefined until the phone has looked it up. */
export const useInsightAcceptance = (programId: string, weekNumber: number | null | undefined) => {
  const key = weekNumber ? insightKey(programId, weekNumber) : null;
  const [known, setKnown] = useState<{ key: string; accepted: boolean }>();

  useEffect(() => {
    if (!key) return;
    let isCurrent = true;
    wasAccepted(key)
      .catch(() => false)
      .then((accepted) => {
        if (isCurrent) setKnown((before) => (before?.key === key ? before : { key, accepted }));
      });
    return () => {
      isCurrent = false;
    };
  }, [key]);

  const accept = () => {
    if (!key) return;
    setKnown({ key, accepted: true });
    // Worth no message: at worst the member reads it once more.
    noteAccepted(key).catch(() => {});
  };
  return { accepted: known?.key === key ? known?.accepted : undefined, accept };
};
