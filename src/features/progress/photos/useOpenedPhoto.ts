import { useCallback, useRef, useState } from 'react';
import type { LayoutChangeEvent, ScrollView } from 'react-native';
import { reducedMotion } from '../../../platform/reducedMotion';

/** Which photo is shown large, below all others: the page moves there with it, and back when it is closed. */
export const useOpenedPhoto = () => {
  const page = useRef<ScrollView>(null);
  const place = useRef(0);
  const placeBefore = useRef(0);
  const [openedId, setOpenedId] = useState<string | null>(null);

  const moveTo = useCallback(
    (y: number) => page.current?.scrollTo({ y, animated: !reducedMotion.isOn() }),
    [],
  );
  return {
    page,
    notePlace: (y: number) => {
      place.current = y;
    },
    openedId,
    press: useCallback((photoId: string) => {
      placeBefore.current = place.current;
      setOpenedId((current) => (current === photoId ? null : photoId));
    }, []),
    showOpened: ({ nativeEvent }: LayoutChangeEvent) => moveTo(nativeEvent.layout.y),
    close: () => {
      setOpenedId(null);
      moveTo(placeBefore.current);
    },
  };
};
