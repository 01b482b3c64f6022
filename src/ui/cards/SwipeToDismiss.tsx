import { type ReactNode, useMemo, useState } from 'react';
import {
  Animated,
  PanResponder,
  type PanResponderGestureState,
  Platform,
  StyleSheet,
  View,
} from 'react-native';
import { useTranslate } from '../../i18n/useTranslate';
import { dragArea } from '../pickers/dragArea';
import { Text } from '../text/Text';
import { radius, themed } from '../theme/theme';
import { useLatestCallback } from '../useLatestCallback';
import { DismissActionContext } from './useDismissAction';

type SwipeToDismissProps = {
  children: ReactNode;
  /** A promise that is rejected brings the item back. */
  onDismiss: () => unknown;
  /** How a screen reader offers the dismissal. */
  dismissLabel?: string;
};

const useNativeDriver = Platform.OS !== 'web';
const WIDTH_UNTIL_MEASURED = 320;

const isSwipe = ({ dx, dy }: PanResponderGestureState) => dx < -8 && -dx > 1.5 * Math.abs(dy);
const isThrownOut = ({ dx, vx }: PanResponderGestureState) => dx < -90 || vx < -0.9;

/** A list item that can be swiped away to the left, or dismissed with the Delete key or by a screen reader. */
export function SwipeToDismiss({ children, onDismiss, dismissLabel }: SwipeToDismissProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const { phase, offset, panHandlers, slideOut, measure } = useSlide(onDismiss);

  const name = dismissLabel ?? translate('ui.components.swipeToDismiss.dismiss');
  const action = useMemo(
    () => ({
      accessibilityActions: [{ name: 'dismiss', label: name }],
      onAccessibilityAction: slideOut,
      'aria-keyshortcuts': 'Delete',
    }),
    [name, slideOut],
  );

  if (phase === 'dismissed') return null;
  const moving = phase === 'moving';
  return (
    <View
      onLayout={({ nativeEvent }) => measure(nativeEvent.layout.width)}
      style={[dragArea.sideways, moving && styles.moving]}
      {...(Platform.OS === 'web' && { onKeyDown: onDeleteKey(slideOut) })}
    >
      {moving && (
        <View aria-hidden style={styles.backdrop}>
          <Text style={styles.label}>{translate('ui.components.swipeToDismiss.dismiss')}</Text>
        </View>
      )}
      <Animated.View
        {...panHandlers}
        style={[moving && styles.dragged, { transform: [{ translateX: offset }] }]}
      >
        <DismissActionContext value={action}>{children}</DismissActionContext>
      </Animated.View>
    </View>
  );
}

const useSlide = (onDismiss: () => unknown) => {
  const [phase, setPhase] = useState<'resting' | 'moving' | 'dismissed'>('resting');
  const dismiss = useLatestCallback(onDismiss);

  // Made once: a gesture must outlive whatever is drawn anew beneath it.
  const [slide] = useState(() => {
    const offset = new Animated.Value(0);
    let width = WIDTH_UNTIL_MEASURED;
    let leaving = false;

    const comeBack = () => {
      leaving = false;
      offset.setValue(0);
      setPhase('resting');
    };
    const leave = () => {
      setPhase('dismissed');
      Promise.resolve(dismiss()).catch(comeBack);
    };
    const slideOut = () => {
      if (leaving) return;
      leaving = true;
      setPhase('moving');
      Animated.timing(offset, { toValue: -width, duration: 180, useNativeDriver }).start(leave);
    };
    const springBack = () => {
      Animated.spring(offset, { toValue: 0, useNativeDriver }).start(
        ({ finished }) => finished && setPhase('resting'),
      );
    };
    const { panHandlers } = PanResponder.create({
      onMoveShouldSetPanResponder: (_, gesture) => !leaving && isSwipe(gesture),
      onPanResponderGrant: () => setPhase('moving'),
      onPanResponderMove: (_, { dx }) => dx < 0 && offset.setValue(dx),
      onPanResponderRelease: (_, gesture) => (isThrownOut(gesture) ? slideOut() : springBack()),
      onPanResponderTerminate: springBack,
    });
    const measure = (measured: number) => {
      width = measured;
    };
    return { offset, panHandlers, slideOut, measure };
  });
  return { phase, ...slide };
};

const onDeleteKey = (slideOut: () => void) => (event: KeyboardEvent) => {
  const target = event.target as HTMLElement;
  if (event.key !== 'Delete' || target.matches('input, textarea')) return;
  event.preventDefault();
  focusNextAfter(event.currentTarget as HTMLElement);
  slideOut();
};

/** Without this the focus would go back to the top of the page, along with the item that held it. */
const focusNextAfter = (item: HTMLElement) => {
  const stops = [...document.querySelectorAll<HTMLElement>('[tabindex="0"]')];
  const next = stops.find((stop) => item.compareDocumentPosition(stop) === Node.DOCUMENT_POSITION_FOLLOWING);
  next?.focus();
};

const useStyles = themed((colors) =>
  StyleSheet.create({
    moving: { borderRadius: radius.card, overflow: 'hidden' },
    backdrop: {
      position: 'absolute',
      inset: 0,
      alignItems: 'flex-end',
      justifyContent: 'center',
      paddingRight: 24,
      backgroundColor: colors.dangerSoft,
      pointerEvents: 'none',
    },
    label: { fontSize: 13, color: colors.dangerText },
    // A browser ends a drag of the mouse with a click on what lies under it, which would open the item.
    dragged: { pointerEvents: Platform.OS === 'web' ? 'none' : 'auto' },
  }),
);
