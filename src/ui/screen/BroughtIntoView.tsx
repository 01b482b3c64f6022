import { type ReactNode, type RefObject, useRef } from 'react';
import { type FlatList, type LayoutChangeEvent, View } from 'react-native';

export type ListAround = RefObject<Pick<FlatList, 'scrollToOffset'> | null>;

/** For what a press brings up in the head of a long list, where it would be out of sight. */
export function BroughtIntoView({ list, children }: { list: ListAround; children: ReactNode }) {
  const isDone = useRef(false);
  const bring = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    // It also grows while the member writes.
    if (!isDone.current) list.current?.scrollToOffset({ offset: layout.y });
    isDone.current = true;
  };
  return <View onLayout={bring}>{children}</View>;
}
