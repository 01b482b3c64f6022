import type { ReactNode } from 'react';
import { View } from 'react-native';
import Svg, { Line, type TextProps } from 'react-native-svg';
import { useTheme } from '../theme/theme';
import { ChartLabel } from './ChartLabel';
import { type ChartPoint, plotArea, spokenChart } from './chartSeries';

type PlacedLabel = { x: number; text: string; anchor: TextProps['textAnchor'] };

type ChartFrameProps = {
  data: ChartPoint[];
  width: number;
  height: number;
  accessibilityLabel: string;
  labels: PlacedLabel[];
  children: ReactNode;
};

/** What the charts of a series have in common: the line they stand on, the labels below it, the spoken values. */
export function ChartFrame({ data, width, height, accessibilityLabel, labels, children }: ChartFrameProps) {
  const { colors } = useTheme();
  const { left, right, base } = plotArea(width, height);
  return (
    <View accessible role="img" aria-label={spokenChart(accessibilityLabel, data)} style={{ width, height }}>
      <Svg aria-hidden width={width} height={height}>
        <Line x1={left} x2={right} y1={base} y2={base} stroke={colors.border} strokeWidth={1} />
        {children}
        {labels.map(({ x, text, anchor }) => (
          <ChartLabel key={x} x={x} y={height - 6} textAnchor={anchor}>
            {text}
          </ChartLabel>
        ))}
      </Svg>
    </View>
  );
}
