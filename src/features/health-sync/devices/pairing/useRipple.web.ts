import type { ViewStyle } from 'react-native';
import type { useRipple as UseRipple } from './useRipple';

// React Native's types don't know the browser's own animations.
export const useRipple: typeof UseRipple = (ahead) =>
  ({
    animationKeyframes: {
      from: { opacity: 0.28, transform: `scale(${0.85 + ahead})` },
      to: { opacity: 0, transform: `scale(${1.6 + ahead})` },
    },
    animationDuration: '2400ms',
    animationTimingFunction: 'ease-out',
    animationIterationCount: 'infinite',
  }) as ViewStyle;
