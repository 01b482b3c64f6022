import { createContext, type ReactNode, type RefObject, useContext, useRef } from 'react';
import { type LayoutChangeEvent, ScrollView, type ScrollViewProps, StyleSheet, View } from 'react-native';
import { useTextScale } from '../theme/textScale';
import { spacing } from '../theme/theme';
import { LEFT_ALONE, LOWEST_SHARE, placeOf } from './placeOf';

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
 * Cards that come and go by themselves above what is pressed next. That is on the first screenful, however many they
 * are; later the list moves on by as much as they grow, and the button stays under the thumb. The first of them is
 * always there, since an empty row of cards would leave a gap.
 */
export function LateCards({ children }: { children: ReactNode }) {
  const scroll = useContext(Scroller);
  const cards = useRef<View>(null);
  const height = useRef<number>(undefined);
  const textScale = useTextScale();
  const keepPlace = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    const [frame, place] = [placeOf(scroll.current?.getNativeScrollRef()), placeOf(cards.current)];
    if (!frame || !place) return;
    const tooLow = Math.max(0, place.bottom - frame.top - (frame.height * LOWEST_SHARE) / textScale);
    const distance = height.current === undefined ? tooLow : layout.height - height.current;
    height.current = layout.height;
    if (distance === 0) return;
    const scrolled = frame.top - place.top + layout.y;
    scroll.current?.scrollTo({ y: Math.max(0, scrolled + distance), animated: false });
  };
  return (
    <View ref={cards} onLayout={keepPlace} style={styles.cards}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ cards: { gap: spacing.md } });
