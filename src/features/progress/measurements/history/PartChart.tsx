import { Circle, Line, Path } from 'react-native-svg';
import { ChartImage } from '../../../../ui/charts/ChartImage';
import { ChartLabel } from '../../../../ui/charts/ChartLabel';
import { linePath } from '../../../../ui/charts/chartSeries';
import { useChartLetters } from '../../../../ui/charts/useChartLetters';
import { useTheme } from '../../../../ui/theme/theme';
import type { DatedValue } from '../measurementChanges';
import { trimLen } from '../measurementTexts';
import { CHART_HEIGHT, partChartShapes } from './partChartShapes';

type PartChartProps = {
  /** In the member's unit, oldest first; at least two. */
  points: readonly DatedValue[];
  width: number;
  /** Spoken in place of the drawing. */
  label: string;
  markAt?: string;
};

/** Beside the lines there is no room for more. */
const LARGEST_LETTERS = 1.1;

export function PartChart({ points, width, label, markAt }: PartChartProps) {
  const { colors } = useTheme();
  const letters = useChartLetters(LARGEST_LETTERS);
  const { places, lines, dates } = partChartShapes(points, { width, markAt, letters });
  return (
    <ChartImage width={width} height={CHART_HEIGHT} spoken={label}>
      {lines.map(({ y }) => (
        <Line
          key={y}
          x1={30}
          x2={width - 6}
          y1={y}
          y2={y}
          stroke={colors.border}
          strokeWidth={1}
          strokeDasharray={[3, 3]}
        />
      ))}
      <Path
        d={linePath(places)}
        stroke={colors.accent}
        strokeWidth={2}
        strokeLinecap="round"
        strokeLinejoin="round"
        fill="none"
      />
      {places.map(({ x, y }, index) => (
        <Circle
          // biome-ignore lint/suspicious/noArrayIndexKey: two values may have the same place
          key={index}
          cx={x}
          cy={y}
          r={index === places.length - 1 ? 4.75 : 3.75}
          fill={colors.accent}
          stroke={colors.surface}
          strokeWidth={1.5}
        />
      ))}
      {lines.map(({ value, y }) => (
        <ChartLabel key={y} most={LARGEST_LETTERS} x={0} y={y + letters * 0.36}>
          {trimLen(value)}
        </ChartLabel>
      ))}
      {dates.map(({ x, text, anchor }) => (
        <ChartLabel key={anchor} most={LARGEST_LETTERS} x={x} y={102 + letters} textAnchor={anchor}>
          {text}
        </ChartLabel>
      ))}
    </ChartImage>
  );
}
