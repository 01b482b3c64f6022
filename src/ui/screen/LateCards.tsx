import { createContext, type ReactNode, type RefObject, useContext, useRef, useState } from 'react';
import { type LayoutChangeEvent, ScrollView, type ScrollViewProps, StyleSheet, View } from 'react-native';
import { EarlyTapGuard } from '../buttons/EarlyTapGuard';
import { spacing } from '../theme/theme';
import { LEFT_ALONE, placeOf } from './placeOf';
import { useScreenFrame } from './screenFrame';

type List = { scroll: RefObject<ScrollView | null>; isTouched: RefObject<boolean> };

const ListAround = createContext<List>({ scroll: { current: null }, isTouched: { current: false } });

/** A page's list that can hold `LateCards`. */
export function SteadyScrollView({ style, ...props }: ScrollViewProps) {
  const screenFrame = useScreenFrame();
  const scroll = useRef<ScrollView>(null);
  const isTouched = useRef(false);
  const [list] = useState<List>({ scroll, isTouched });
  const noteTouch = () => {
    isTouched.current = true;
    return false;
  };
  return (
    <ListAround value={list}>
      <View style={screenFrame.room} onStartShouldSetResponderCapture={noteTouch}>
        <ScrollView ref={scroll} {...props} style={[LEFT_ALONE, style]} />
      </View>
    </ListAround>
  );
}

/**
 * Cards that come and go by themselves above what is pressed next. A page opens at its top and stays there: they push the
 * rest down. Once it has been touched, the list moves on by as much as they grow, and the button stays under the thumb.
 */
export function LateCards({ children }: { children: ReactNode }) {
  const { scroll, isTouched } = useContext(ListAround);
  const cards = useRef<View>(null);
  const [height, setHeight] = useState<number>();
  const keepPlace = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    const [frame, place] = [placeOf(scroll.current?.getNativeScrollRef()), placeOf(cards.current)];
    if (!frame || !place) return;
    setHeight(layout.height);
    const grown = layout.height - (height ?? layout.height);
    const scrolled = frame.top - place.top + layout.y;
    // A wheel or a key moves the list without a touch.
    if (grown === 0 || (!isTouched.current && scrolled < 1)) return;
    scroll.current?.scrollTo({ y: Math.max(0, scrolled + grown), animated: false });
  };
  return (
    <EarlyTapGuard ref={cards} subject={height} onLayout={keepPlace} style={styles.cards}>
      {children}
      {/* With the gap above it in place of the one below, no cards leave no gap. */}
      <View />
    </EarlyTapGuard>
  );
}

const styles = StyleSheet.create({ cards: { gap: spacing.md, marginBottom: -spacing.md } });
