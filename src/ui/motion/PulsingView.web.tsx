import { StyleSheet, View, type ViewStyle } from 'react-native';
import type { PulsingView as NativePulsingView } from './PulsingView';
import { PULSES, type Pulse } from './pulses';
import { useReducedMotion } from './useReducedMotion';

const breathing = (pulse: Pulse) => {
  const { opacity, scale, halfMs } = PULSES[pulse];
  const look = (index: 0 | 1) => ({ opacity: opacity[index], transform: `scale(${scale[index]})` });
  return {
    animationKeyframes: { from: look(0), to: look(1) },
    animationDuration: `${halfMs}ms`,
    animationTimingFunction: 'ease-in-out',
    animationDirection: 'alternate',
    animationIterationCount: 'infinite',
  } as ViewStyle;
};

// Keyframes work only from a style sheet, and on a plain view. React Native's types don't know them.
const styles = StyleSheet.create({ placeholder: breathing('placeholder'), glow: breathing('glow') });

export const PulsingView: typeof NativePulsingView = ({ pulse, style }) => {
  const isStill = useReducedMotion();
  return <View aria-hidden style={[style, !isStill && styles[pulse]]} />;
};
