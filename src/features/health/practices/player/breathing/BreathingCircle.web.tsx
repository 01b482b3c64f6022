import { useEffect, useEffectEvent, useRef } from 'react';
import { View } from 'react-native';
import type { BreathingCircleProps } from './BreathingCircle';

/** The browser's own animation, since the library's would need the script for every picture. */
export function BreathingCircle({ from, to, seconds, style }: BreathingCircleProps) {
  const circle = useRef<View>(null);
  const duration = useEffectEvent(() => seconds() * 1000);
  useEffect(() => {
    const element = circle.current as unknown as HTMLElement;
    // Not a property: drawing the component anew must leave the size alone.
    element.style.transform ||= `scale(${from})`;
    if (to === undefined) return;
    const movement = element.animate(
      { transform: `scale(${to})` },
      { duration: duration(), easing: 'ease-in-out', fill: 'forwards' },
    );
    return () => {
      // The size it has now stays; a circle that is gone by now has none.
      const { transform } = getComputedStyle(element);
      if (transform.startsWith('matrix')) element.style.transform = transform;
      movement.cancel();
    };
  }, [from, to]);
  return <View ref={circle} aria-hidden style={style} />;
}
