import { useEffect, useState } from 'react';
import { Animated, Easing, type ViewStyle } from 'react-native';

const HALF_MS = 3000;

/** Grows and fades, beside the script. */
export const useSlowPulse = (): Animated.WithAnimatedObject<ViewStyle> => {
  const [breath] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const half = (toValue: number) =>
      Animated.timing(breath, {
        toValue,
        duration: HALF_MS,
        easing: Easing.inOut(Easing.ease),
        useNativeDriver: true,
      });
    const pulse = Animated.loop(Animated.sequence([half(1), half(0)]));
    pulse.start();
    return () => pulse.stop();
  }, [breath]);
  const between = (least: number, most: number) =>
    breath.interpolate({ inputRange: [0, 1], outputRange: [least, most] });
  return { opacity: between(0.08, 0.22), transform: [{ scale: between(0.9, 1.25) }] };
};
