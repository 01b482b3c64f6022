import type { ViewStyle } from 'react-native';
import type { useSlowPulse as UseSlowPulse } from './useSlowPulse';

// React Native's types don't know the browser's own animations.
const pulse = {
  animationKeyframes: {
    from: { opacity: 0.08, transform: [{ scale: 0.9 }] },
    to: { opacity: 0.22, transform: [{ scale: 1.25 }] },
  },
  animationDuration: '3000ms',
  animationTimingFunction: 'ease-in-out',
  animationDirection: 'alternate',
  animationIterationCount: 'infinite',
} as ViewStyle;

export const useSlowPulse: typeof UseSlowPulse = () => pulse;
