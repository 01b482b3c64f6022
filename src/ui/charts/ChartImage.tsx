import type { ReactNode } from 'react';
import { View } from 'react-native';
import Svg from 'react-native-svg';

type ChartImageProps = { width: number; height: number; spoken: string; children: ReactNode };

/** A drawing that screen readers take as one picture, with its figures in words. */
export function ChartImage({ width, height, spoken, children }: ChartImageProps) {
  return (
    <View accessible role="img" aria-label={spoken} style={{ width, height }}>
      <Svg aria-hidden width={width} height={height}>
        {children}
      </Svg>
    </View>
  );
}
