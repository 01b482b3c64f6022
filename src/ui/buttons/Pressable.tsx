import { useRef } from 'react';
import { Pressable as NativePressable, type PressableProps as NativeProps } from 'react-native';
import { isSecondTap } from './secondTap';

export type PressableProps = NativeProps & {
  /** For what may do something else after a press, in the same place: two hasty taps count as one. */
  once?: boolean;
};

/** React Native's, except that the second tap of a hasty finger doesn't press what has come up under it. */
export function Pressable({ onPress, once = false, ...props }: PressableProps) {
  const control = useRef(null);
  return (
    <NativePressable
      {...props}
      onPress={
        onPress &&
        ((event) => {
          // Tests press without an event.
          if (!event || !isSecondTap(control, once, event)) onPress(event);
        })
      }
    />
  );
}
