import { startTransition, useEffect, useState } from 'react';

const FIRST = 20;
const STEP = 40;
/** Longer than between two letters: whoever is still typing has another list in a moment. */
const PAUSE_MS = 300;

/** As much of a long list as a screen holds, and the rest as soon as the member stops typing. */
export const useGrowing = <Row>(list: readonly Row[]) => {
  const [shown, setShown] = useState({ list, count: FIRST });
  if (shown.list !== list) setShown({ list, count: FIRST });
  const { length } = list;
  useEffect(() => {
    if (shown.count >= length) return;
    const more = () => startTransition(() => setShown({ ...shown, count: shown.count + STEP }));
    const timer = setTimeout(more, PAUSE_MS);
    return () => clearTimeout(timer);
  }, [shown, length]);
  return list.slice(0, shown.count);
};
