import { useEffect, useState } from 'react';
import { Animated, Easing, type StyleProp, type ViewStyle } from 'react-native';

type RipplesProps = { ringStyle: StyleProp<ViewStyle> };

/** Two rings that grow and fade without end, the second a little larger. Driven beside the script. */
export function Ripples({ ringStyle }: RipplesProps) {
  const [progress] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const ripple = Animated.loop(
      Animated.timing(progress, {
        toValue: 1,
        duration: 2400,
        easing: Easing.out(Easing.ease),
        useNativeDriver: true,
      }),
    );
    ripple.start();
    return () => ripple.stop();
  }, [progress]);
  const follow = (from: number, to: number) =>
    progress.interpolate({ inputRange: [0, 1], outputRange: [from, to] });
  return [0, 0.25].map((ahead) => (
    <Animated.View
      key={ahead}
      style={[
        ringStyle,
        { opacity: follow(0.28, 0), transform: [{ scale: follow(0.85 + ahead, 1.6 + ahead) }] },
      ]}
    />
  ));
}
