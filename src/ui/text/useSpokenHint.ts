import { useId } from 'react';
import { Platform } from 'react-native';

/** Has screen readers say a control's second line after its name: `control` on the control, `line` on the text. */
export const useSpokenHint = (hint?: string) => {
  const id = useId();
  if (!hint) return { control: undefined, line: undefined };
  return {
    control: Platform.OS === 'web' ? { 'aria-describedby': id } : { accessibilityHint: hint },
    line: { id },
  };
};
