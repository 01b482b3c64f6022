import { type ReactNode, useState } from 'react';
import { View } from 'react-native';

type MeasuredWidthProps = { height: number; children: (width: number) => ReactNode };

/** Keeps the place of a drawing until its width is known. */
export function MeasuredWidth({ height, children }: MeasuredWidthProps) {
  const [width, setWidth] = useState(0);
  return (
    <View style={{ height }} onLayout={({ nativeEvent }) => setWidth(Math.floor(nativeEvent.layout.width))}>
      {width > 0 && children(width)}
    </View>
  );
}
