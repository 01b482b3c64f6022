import { useCallback, useState } from 'react';
import { type FocusEvent, Platform } from 'react-native';

type Handler = ((event: FocusEvent) => void) | null;

// A phone only gives a control focus from a keyboard or a directional pad; a browser does so at a click too.
const showsFocus = (event: FocusEvent) =>
  Platform.OS !== 'web' || (event.target as unknown as Element).matches(':focus-visible');

export const useFocusState = (onFocus?: Handler, onBlur?: Handler) => {
  const [focused, setFocused] = useState(false);
  const handleFocus = useCallback(
    (event: FocusEvent) => {
      setFocused(showsFocus(event));
      onFocus?.(event);
    },
    [onFocus],
  );
  const handleBlur = useCallback(
    (event: FocusEvent) => {
      setFocused(false);
      onBlur?.(event);
    },
    [onBlur],
  );
  return { focused, focusProps: { onFocus: handleFocus, onBlur: handleBlur } };
};
