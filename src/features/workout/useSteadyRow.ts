import { useLayoutEffect, useRef } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollView, View } from 'react-native';

const placeOf = (view: View | null) => view?.getBoundingClientRect?.();

/** How far down the list the row may begin: the rest comes up below it. */
const LOWEST_SHARE = 0.6;

/**
 * Has a list scroll so that the row which is pressed next lies where the thumb is.
 * @param subject names what the list is about; another one begins at the top, or as far down as the row needs
 */
export const useSteadyRow = (subject: string) => {
  const scroll = useRef<ScrollView>(null);
  const frame = useRef<View>(null);
  const row = useRef<View>(null);
  const offset = useRef(0);
  const keptTop = useRef<number>(undefined);
  const shown = useRef(subject);

  useLayoutEffect(() => {
    const kept = keptTop.current;
    const isNew = shown.current !== subject;
    keptTop.current = undefined;
    shown.current = subject;
    if (!isNew && kept === undefined) return;

    const [place, room] = [placeOf(row.current), placeOf(frame.current)];
    if (!place || !room) return;
    const lowest = isNew ? room.top + room.height * LOWEST_SHARE : room.bottom - place.height;
    const top = isNew || kept === undefined ? lowest : Math.min(kept, lowest);
    const y = Math.max(0, offset.current + place.top - top);
    if (y !== offset.current) scroll.current?.scrollTo({ y, animated: isNew });
  });

  return {
    row,
    frame,
    scrollProps: {
      ref: scroll,
      scrollEventThrottle: 16,
      onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
        offset.current = nativeEvent.contentOffset.y;
      },
    },
    /** To be called right before others come in above the row. */
    keep: () => {
      keptTop.current = placeOf(row.current)?.top;
    },
  };
};
