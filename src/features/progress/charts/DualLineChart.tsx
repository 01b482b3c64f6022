import { Circle, G, Line, Path } from 'react-native-svg';
import { ChartImage } from '../../../ui/charts/ChartImage';
import { linePath } from '../../../ui/charts/chartSeries';
import { useTheme } from '../../../ui/theme/theme';
import type { DatedValue } from '../measurements/measurementChanges';
import { dualLinePlaces } from './chartPlaces';

type DualLineChartProps = {
  /** Both oldest first. */
  a: readonly DatedValue[];
  b: readonly DatedValue[];
  width: number;
  height?: number;
  colorA?: string;
  colorB?: string;
  accessibilityLabel: string;
};

/** Two figures over the same time. Only their directions compare: each has a scale of its own. */
export function DualLineChart({
  a,
  b,
  width,
  height = 150,
  colorA,
  colorB,
  accessibilityLabel,
}: DualLineChartProps) {
  const { colors } = useTheme();
  if (!a.length && !b.length) return null;
  const shapes = dualLinePlaces([a, b], { width, height });
  const lineColors = [colorA ?? colors.accent, colorB ?? colors.aiAccent];
  return (
    <ChartImage width={shapes.width} height={height} spoken={accessibilityLabel}>
      <Line
        x1={shapes.left}
        x2={shapes.right}
        y1={shapes.baseline}
        y2={shapes.baseline}
        stroke={colors.border}
        strokeWidth={1}
      />
      {shapes.lines.map((places, series) => {
        const color = lineColors[series];
        return (
          <G key={color}>
            <Path
              d={linePath(places)}
              stroke={color}
              strokeWidth={2.25}
              strokeLinecap="round"
              strokeLinejoin="round"
              fill="none"
            />
            {places.map(({ x, y }, index) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: two values may have the same place
              <Circle key={index} cx={x} cy={y} r={2.75} fill={color} />
            ))}
          </G>
        );
      })}
    </ChartImage>
  );
}
