import { Platform } from 'react-native';

/** Only by its own name for a slider does a phone say what a step has led to. */
export const sliderRole = {
  role: 'slider',
  accessibilityRole: Platform.OS === 'web' ? undefined : 'adjustable',
} as const;
