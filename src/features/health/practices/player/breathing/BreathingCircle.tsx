import { useEffect, useEffectEvent, useState } from 'react';
import { Animated, Easing, type StyleProp, type ViewStyle } from 'react-native';

export type BreathingCircleProps = {
  /** The size at first. */
  from: number;
  /** Where it moves from the size it has; it stays still without. */
  to: number | undefined;
  seconds: () => number;
  style: StyleProp<ViewStyle>;
};

/** Moves beside the script. */
export function BreathingCircle({ from, to, seconds, style }: BreathingCircleProps) {
  const [scale] = useState(() => new Animated.Value(from));
  const duration = useEffectEvent(() => seconds() * 1000);
  useEffect(() => {
    if (to === undefined) return;
    const movement = Animated.timing(scale, {
      toValue: to,
      duration: duration(),
      easing: Easing.inOut(Easing.ease),
      useNativeDriver: true,
    });
    movement.start();
    return () => movement.stop();
  }, [scale, to]);
  return <Animated.View aria-hidden style={[style, { transform: [{ scale }] }]} />;
}
