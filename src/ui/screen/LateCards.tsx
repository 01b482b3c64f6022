import { createContext, type ReactNode, type RefObject, useContext, useRef } from 'react';
import { type LayoutChangeEvent, ScrollView, type ScrollViewProps, StyleSheet, View } from 'react-native';
import { spacing } from '../theme/theme';
import { LEFT_ALONE, placeOf } from './placeOf';

const Scroller = createContext<RefObject<ScrollView | null>>({ current: null });

/** A page's list that can hold `LateCards`. */
export function SteadyScrollView({ style, ...props }: ScrollViewProps) {
  const scroll = useRef<ScrollView>(null);
  return (
    <Scroller value={scroll}>
      <ScrollView ref={scroll} {...props} style={[LEFT_ALONE, style]} />
    </Scroller>
  );
}

/**
 * Cards that come and go by themselves above what is pressed next: the list moves on by as much, and the button stays
 * under the thumb. The first of them is always there, since an empty row of cards would leave a gap.
 */
export function LateCards({ children }: { children: ReactNode }) {
  const scroll = useContext(Scroller);
  const cards = useRef<View>(null);
  const height = useRef<number>(undefined);
  const keepPlace = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    const [frame, place] = [placeOf(scroll.current?.getNativeScrollRef()), placeOf(cards.current)];
    if (!frame || !place) return;
    const grown = layout.height - (height.current ?? layout.height);
    height.current = layout.height;
    if (grown === 0) return;
    const scrolled = frame.top - place.top + layout.y;
    scroll.current?.scrollTo({ y: Math.max(0, scrolled + grown), animated: false });
  };
  return (
    <View ref={cards} onLayout={keepPlace} style={styles.cards}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ cards: { gap: spacing.md } });
