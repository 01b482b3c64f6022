import { useEffect, useState } from 'react';
import { Animated, Easing, type StyleProp, type ViewStyle } from 'react-native';
import { PULSES, type Pulse } from './pulses';
import { useReducedMotion } from './useReducedMotion';

type PulsingViewProps = { pulse: Pulse; style: StyleProp<ViewStyle> };

/** Driven beside the script, which is busy just when placeholders show. Screen readers pass over it. */
export function PulsingView({ pulse, style }: PulsingViewProps) {
  const { opacity, scale, halfMs } = PULSES[pulse];
  const [breath] = useState(() => new Animated.Value(0));
  const isStill = useReducedMotion();
  useEffect(() => {
    if (isStill) return breath.setValue(0.5);
    const half = (toValue: number) =>
      Animated.timing(breath, {
        toValue,
        duration: halfMs,
        easing: Easing.inOut(Easing.ease),
        useNativeDriver: true,
      });
    const breathing = Animated.loop(Animated.sequence([half(1), half(0)]));
    breathing.start();
    return () => breathing.stop();
  }, [breath, halfMs, isStill]);
  const follow = ([from, to]: readonly [number, number]) =>
    breath.interpolate({ inputRange: [0, 1], outputRange: [from, to] });
  return (
    <Animated.View
      aria-hidden
      style={[style, { opacity: follow(opacity), transform: [{ scale: follow(scale) }] }]}
    />
  );
}
