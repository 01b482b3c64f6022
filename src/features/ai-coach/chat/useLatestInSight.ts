import { useEffect, useRef } from 'react';
import type { FlatList, LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { spacing } from '../../../ui/theme/theme';

/**
 * Moves an inverted list to whatever is `newest`, until the member moves it themselves. An answer that is higher than its place
 * is read from its beginning, where it says whom to call; `answerId` is missing while something else stands below it.
 */
export const useLatestInSight = <Item>(newest: string | undefined, answerId: string | undefined) => {
  const list = useRef<FlatList<Item>>(null);
  const room = useRef(0);
  const answer = useRef({ id: '', height: 0 });
  // Where the list stands; null once the member has moved it.
  const offset = useRef<number | null>(0);

  const show = () => {
    if (offset.current === null) return;
    const isMeasured = room.current > 0 && answer.current.id === answerId;
    const hidden = answer.current.height + 2 * spacing.md - room.current;
    offset.current = isMeasured ? Math.max(0, hidden) : 0;
    list.current?.scrollToOffset({ offset: offset.current, animated: false });
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: whoever writes wants to see the answer
  useEffect(() => {
    offset.current = 0;
    show();
  }, [newest]);

  return {
    list,
    onListLayout: ({ nativeEvent }: LayoutChangeEvent) => {
      room.current = nativeEvent.layout.height;
      show();
    },
    onAnswerLayout: (id: string, { nativeEvent }: LayoutChangeEvent) => {
      answer.current = { id, height: nativeEvent.layout.height };
      show();
    },
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      const isWhereItWas = Math.abs(nativeEvent.contentOffset.y - (offset.current ?? 0)) <= 2;
      if (!isWhereItWas) offset.current = null;
    },
  };
};
