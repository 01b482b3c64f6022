import { useEffect, useRef, useState } from 'react';
import { useLatestCallback } from '../../../../ui/useLatestCallback';

/**
 * For a card whose fields show a stored value, except while somebody types: then they show what was typed,
 * until none of them has focus any more. Going from one field to the next doesn't leave the card.
 */
export const useTypedTexts = <Texts>(onLeave: () => void) => {
  const [typed, setTyped] = useState<Texts | null>(null);
  const waiting = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(waiting.current), []);

  // A step button may change the value between the loss of focus and its handling.
  const leave = useLatestCallback(() => {
    setTyped(null);
    onLeave();
  });

  return {
    typed,
    setTyped,
    leave,
    focusProps: {
      onFocus: () => clearTimeout(waiting.current),
      // The next field hears of its focus only after this one has heard of losing it.
      onBlur: () => {
        waiting.current = setTimeout(leave, 0);
      },
    },
  };
};
