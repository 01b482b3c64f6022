import { Platform } from 'react-native';

/**
 * Properties of a text of which a screen reader says more than what is written. In a browser only a text that counts as a
 * picture may.
 */
export const spokenLabelProps = (spoken: string, written: string) => ({
  'aria-label': spoken,
  ...(Platform.OS === 'web' && spoken !== written && { role: 'img' as const }),
});
