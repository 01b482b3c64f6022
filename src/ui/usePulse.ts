import { useEffect, useState } from 'react';
import { Animated, type ViewStyle } from 'react-native';

/** A style that breathes, driven beside the script, which is busy just when placeholders show. */
export const usePulse = (): Animated.WithAnimatedObject<ViewStyle> => {
  const [opacity] = useState(() => new Animated.Value(0.45));
  useEffect(() => {
    const fade = (toValue: number) =>
      Animated.timing(opacity, { toValue, duration: 800, useNativeDriver: true });
    const pulse = Animated.loop(Animated.sequence([fade(1), fade(0.45)]));
    pulse.start();
    return () => pulse.stop();
  }, [opacity]);
  return { opacity };
};
