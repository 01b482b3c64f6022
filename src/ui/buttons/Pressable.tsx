import { useRef } from 'react';
import { Pressable as NativePressable, type PressableProps as NativeProps } from 'react-native';
import { noteChange, runAfterDraw } from './runAfterDraw';
import { isSecondTap } from './secondTap';

export type PressableProps = Omit<NativeProps, 'onPress'> & {
  onPress?: (() => void) | null;
  /** For what would do more, or something else, at a second tap and yet sounds the same: two hasty taps count as one. */
  once?: boolean;
};

/** What a screen reader says of it. */
const spokenOf = (props: PressableProps) =>
  [
    props['aria-label'],
    props['aria-checked'],
    props['aria-selected'],
    props['aria-pressed' as keyof PressableProps],
    props['aria-expanded'],
  ].join();

/** React Native's, except that the second tap of a hasty finger doesn't press what has come up under it. */
export function Pressable({ onPress, once = false, ...props }: PressableProps) {
  const latest = useRef(onPress);
  latest.current = props.disabled ? null : onPress;
  return (
    <NativePressable
      {...props}
      onPress={
        onPress &&
        ((event) => {
          // Tests press without an event; a key in a browser touches nothing.
          if (!event?.nativeEvent) onPress();
          else if (!isSecondTap({ self: latest, spoken: spokenOf(props), once }, event)) {
            if (once) runAfterDraw(latest);
            else onPress();
            noteChange();
          }
        })
      }
    />
  );
}
