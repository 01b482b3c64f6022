import { StyleSheet, View, type ViewStyle } from 'react-native';
import type { Ripples as NativeRipples } from './Ripples';

// React Native's types don't know the browser's own animations.
const ripple = (ahead: number) =>
  ({
    animationKeyframes: {
      from: { opacity: 0.28, transform: `scale(${0.85 + ahead})` },
      to: { opacity: 0, transform: `scale(${1.6 + ahead})` },
    },
    animationDuration: '2400ms',
    animationTimingFunction: 'ease-out',
    animationIterationCount: 'infinite',
  }) as ViewStyle;

// Keyframes work only from a style sheet, and on a plain view.
const styles = StyleSheet.create({ inner: ripple(0), outer: ripple(0.25) });

export const Ripples: typeof NativeRipples = ({ ringStyle }) => [
  <View key="inner" style={[ringStyle, styles.inner]} />,
  <View key="outer" style={[ringStyle, styles.outer]} />,
];
