import { type ReactNode, type RefObject, useRef } from 'react';
import { type FlatList, type LayoutChangeEvent, View } from 'react-native';
import { placeOf } from './placeOf';

export type ListAround = RefObject<Pick<FlatList, 'scrollToOffset'> | null>;

type BroughtIntoViewProps = {
  list: ListAround;
  /** Of what leads to the list: whoever is further down in it already stays there. */
  isPassable?: boolean;
  children: ReactNode;
};

/** For what a press brings up in the head of a long list, where it would be out of sight. */
export function BroughtIntoView({ list, isPassable = false, children }: BroughtIntoViewProps) {
  const view = useRef<View>(null);
  const isDone = useRef(false);
  const bring = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    const isPassed = isPassable && (placeOf(view.current)?.top ?? 0) < 0;
    // It also grows while the member writes.
    if (!isDone.current && !isPassed) list.current?.scrollToOffset({ offset: layout.y });
    isDone.current = true;
  };
  return (
    <View ref={view} onLayout={bring}>
      {children}
    </View>
  );
}
