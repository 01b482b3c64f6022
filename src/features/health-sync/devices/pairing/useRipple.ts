import { useEffect, useState } from 'react';
import { Animated, Easing, type ViewStyle } from 'react-native';

const RIPPLE_MS = 2400;

/** A ring that grows and fades without end, driven beside the script. `ahead` is how much larger it is. */
export const useRipple = (ahead: number): Animated.WithAnimatedObject<ViewStyle> => {
  const [progress] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const ripple = Animated.loop(
      Animated.timing(progress, {
        toValue: 1,
        duration: RIPPLE_MS,
        easing: Easing.out(Easing.ease),
        useNativeDriver: true,
      }),
    );
    ripple.start();
    return () => ripple.stop();
  }, [progress]);
  const follow = (from: number, to: number) =>
    progress.interpolate({ inputRange: [0, 1], outputRange: [from, to] });
  return { opacity: follow(0.28, 0), transform: [{ scale: follow(0.85 + ahead, 1.6 + ahead) }] };
};
