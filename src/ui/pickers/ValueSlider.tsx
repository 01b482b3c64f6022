import { useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FocusRing } from '../buttons/FocusRing';
import { keyControl } from '../buttons/keyControl';
import { useFocusState } from '../buttons/useFocusState';
import { radius, themed, touch } from '../theme/theme';
import { dragArea } from './dragArea';
import { sliderRole } from './sliderRole';
import { fractionOf, THUMB, valueAfter, valueAt, valueByKey } from './sliderScale';
import { useFingerAcross } from './useFingerAcross';

type ValueSliderProps = {
  value: number;
  min: number;
  max: number;
  step?: number;
  /** Told every new value while the thumb is dragged. */
  onChange?: (value: number) => void;
  /** Told the value at the end of every drag, changed or not. */
  onCommit: (value: number) => void;
  accessibilityLabel?: string;
};

export function ValueSlider({
  value,
  min,
  max,
  step = 1,
  onChange,
  onCommit,
  accessibilityLabel,
}: ValueSliderProps) {
  const styles = useStyles();
  const scale = { min, max, step };
  const { focused, focusProps } = useFocusState();
  const width = useRef(0);
  const [given, setGiven] = useState(value);
  const [shown, setShown] = useState(value);
  if (value !== given) {
    setGiven(value);
    setShown(value);
  }
  // Several moves can be reported before the next redraw.
  const last = useRef(value);
  useLayoutEffect(() => {
    last.current = value;
  }, [value]);

  const show = (next: number) => {
    last.current = next;
    setShown(next);
  };
  const change = (next: number | undefined) => {
    if (next === undefined || next === last.current) return;
    show(next);
    onChange?.(next);
  };
  const responders = useFingerAcross((x) => change(valueAt(x, width.current, scale)));
  const beforeTouch = useRef(value);
  const commit = () => onCommit(last.current);
  const moveTo = (next: number) => {
    show(next);
    commit();
  };

  const filled = 100 * fractionOf(shown, scale);
  return (
    <View
      onLayout={({ nativeEvent }) => {
        width.current = nativeEvent.layout.width;
      }}
      {...responders}
      onResponderGrant={(event) => {
        beforeTouch.current = last.current;
        return responders.onResponderGrant(event);
      }}
      onResponderRelease={commit}
      // A page that is thrown takes the finger before it hears that it came down on a slider.
      onResponderTerminate={() => {
        change(beforeTouch.current);
        commit();
      }}
      {...focusProps}
      {...keyControl((key) => {
        const next = valueByKey(key, last.current, scale);
        if (next !== undefined) moveTo(next);
        return next !== undefined;
      })}
      accessible
      {...sliderRole}
      aria-label={accessibilityLabel}
      aria-valuemin={min}
      aria-valuemax={max}
      aria-valuenow={shown}
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={({ nativeEvent }) =>
        moveTo(valueAfter(last.current, nativeEvent.actionName === 'increment' ? 1 : -1, scale))
      }
      style={[styles.slider, dragArea.anyDirection]}
    >
      {/* A phone leaves out what shows nothing, unless it is told not to. */}
      <View collapsable={false} style={styles.reach} />
      <View style={[styles.bar, styles.track]} />
      <View style={styles.room}>
        <View style={[styles.bar, styles.fill, { right: `${100 - filled}%` }]} />
        <View style={[styles.thumb, { left: `${filled}%` }]} />
      </View>
      <FocusRing visible={focused} radius={radius.pill} offset={2} />
    </View>
  );
}

const HEIGHT = 28;
const BAR = 4;

const useStyles = themed((colors) =>
  StyleSheet.create({
    slider: { height: HEIGHT },
    // A finger needs more height than the slider shows.
    reach: {
      position: 'absolute',
      top: (HEIGHT - touch.min) / 2,
      bottom: (HEIGHT - touch.min) / 2,
      left: 0,
      right: 0,
    },
    bar: { position: 'absolute', top: (HEIGHT - BAR) / 2, height: BAR, borderRadius: BAR / 2 },
    track: { left: 0, right: 0, backgroundColor: colors.border, pointerEvents: 'none' },
    // Where the middle of the thumb can be: it stays wholly on the slider.
    room: {
      position: 'absolute',
      top: 0,
      bottom: 0,
      left: THUMB / 2,
      right: THUMB / 2,
      pointerEvents: 'none',
    },
    fill: { left: -THUMB / 2, backgroundColor: colors.accent },
    thumb: {
      position: 'absolute',
      top: (HEIGHT - THUMB) / 2,
      width: THUMB,
      height: THUMB,
      marginLeft: -THUMB / 2,
      borderRadius: THUMB / 2,
      borderWidth: 3,
      borderColor: colors.accent,
      backgroundColor: colors.textPrimary,
    },
  }),
);
