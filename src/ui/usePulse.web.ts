import type { ViewStyle } from 'react-native';
import type { usePulse as UsePulse } from './usePulse';

// React Native's types don't know the browser's own animations.
const pulse = {
  animationKeyframes: { from: { opacity: 0.45 }, to: { opacity: 1 } },
  animationDuration: '800ms',
  animationTimingFunction: 'ease-in-out',
  animationDirection: 'alternate',
  animationIterationCount: 'infinite',
} as ViewStyle;

export const usePulse: typeof UsePulse = () => pulse;
