import { useLayoutEffect, useRef } from 'react';
import { type LayoutChangeEvent, Platform, type ScrollView, type View } from 'react-native';
import { reducedMotion } from '../../../platform/reducedMotion';
import { LEFT_ALONE, placeOf } from '../../../ui/screen/placeOf';

/** How far down a list that has just come up the next thing to press may begin: the rest comes below it. */
const LOWEST_SHARE = 0.6;

/** The button in the list that led to another exercise goes, and would take the keyboard's place with it. */
const keepKeyboard = (row: View | null, content: View | null) => {
  if (Platform.OS !== 'web') return;
  const [element, list] = [row, content] as unknown as (HTMLElement | null)[];
  const focused = document.activeElement;
  if (focused !== document.body && !list?.contains(focused)) return;
  // The first one changes a number: a key that is still held down must not log a set.
  element?.querySelector('button')?.focus({ preventScroll: true });
};

/**
 * Has a list scroll so that the row which is pressed next lies where the thumb is.
 * @param subject names what the list is about; another one begins at the top, or as far down as the row needs
 */
export const useSteadyRow = (subject: string) => {
  const scroll = useRef<ScrollView>(null);
  const frame = useRef<View>(null);
  const content = useRef<View>(null);
  const row = useRef<View>(null);
  const frameTop = useRef<number>(undefined);
  const keptTop = useRef<number>(undefined);
  const shown = useRef(subject);
  const lateHeight = useRef<number>(undefined);
  const isPlaced = useRef(false);

  const scrolled = () => {
    const [room, list] = [placeOf(frame.current), placeOf(content.current)];
    return room && list ? room.top - list.top : null;
  };

  useLayoutEffect(() => {
    const kept = keptTop.current;
    const isNew = shown.current !== subject;
    keptTop.current = undefined;
    shown.current = subject;
    if (!isNew && kept === undefined) return;
    const settle = () => scrollToRow(isNew, kept);
    // Measuring takes a cheap phone as long as drawing: the tap is answered first, and the list moves then.
    if (isNew) requestAnimationFrame(settle);
    else settle();
  });

  const scrollToRow = (isNew: boolean, kept: number | undefined) => {
    if (isNew) keepKeyboard(row.current, content.current);
    const [offset, room, place] = [scrolled(), placeOf(frame.current), placeOf(row.current)];
    if (offset === null || !room || (!place && !isNew)) return;
    const lowest = isNew ? room.top + room.height * LOWEST_SHARE : room.bottom - (place?.height ?? 0);
    const top = isNew || kept === undefined ? lowest : Math.min(kept, lowest);
    const y = place ? Math.max(0, offset + place.top - top) : 0;
    if (y !== offset) scroll.current?.scrollTo({ y, animated: isNew && !reducedMotion.isOn() });
  };

  return {
    scroll,
    scrollStyle: LEFT_ALONE,
    frame,
    content,
    row,
    /** To be called right before others come in above the row. */
    keep: () => {
      keptTop.current = placeOf(row.current)?.top;
    },
    /** For the content. The first exercise begins at the top, unless that would leave the row out of sight. */
    onContentLayout: () => {
      const [room, place] = [placeOf(frame.current), placeOf(row.current)];
      if (isPlaced.current || !room || !place) return;
      isPlaced.current = true;
      if (place.bottom > room.bottom) scrollToRow(false, room.top + room.height * LOWEST_SHARE);
    },
    /** For the place above the row where something comes that may be late: the list moves on by as much. */
    onLateLayout: ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
      const offset = scrolled();
      if (offset === null) return;
      const grown = layout.height - (lateHeight.current ?? layout.height);
      lateHeight.current = layout.height;
      if (grown !== 0) scroll.current?.scrollTo({ y: Math.max(0, offset + grown), animated: false });
    },
    /** For the frame. Notices come and go above it; the row stays, or a tap would meet another one. */
    onLayout: () => {
      // The first time the list isn't drawn yet.
      const [offset, top] = [scrolled(), placeOf(frame.current)?.top];
      if (top === undefined) return;
      const moved = top - (frameTop.current ?? top);
      // Rounding isn't a movement, and would end the scroll that is on its way.
      if (frameTop.current !== undefined && Math.abs(moved) < 1) return;
      frameTop.current = top;
      if (moved !== 0 && offset !== null)
        scroll.current?.scrollTo({ y: Math.max(0, offset + moved), animated: false });
    },
  };
};
