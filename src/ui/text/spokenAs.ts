import { Platform } from 'react-native';

/** Has a screen reader say more than what is written. In a browser only a text that counts as a picture may. */
export const spokenAs = (spoken: string, written: string) => ({
  'aria-label': spoken,
  ...(Platform.OS === 'web' && spoken !== written && { role: 'img' as const }),
});
