import { Rect } from 'react-native-svg';
import { useTheme } from '../theme/theme';
import { ChartFrame } from './ChartFrame';
import { barShapes, type ChartPoint, labelsApart } from './chartSeries';
import { useChartLetters } from './useChartLetters';

export type BarChartProps = {
  data: ChartPoint[];
  width?: number;
  height?: number;
  color?: string;
  accessibilityLabel: string;
};

export function BarChart({ data, width = 320, height = 160, color, accessibilityLabel }: BarChartProps) {
  const { colors } = useTheme();
  const letters = useChartLetters();
  if (data.length === 0) return null;
  const bars = barShapes(data, width, height);
  return (
    <ChartFrame
      data={data}
      width={width}
      height={height}
      accessibilityLabel={accessibilityLabel}
      labels={labelsApart(
        data.map(({ label }, index) => ({ x: bars[index]!.center, text: label, anchor: 'middle' })),
        letters,
      )}
    >
      {bars.map(({ center, ...shape }) => (
        <Rect key={center} {...shape} rx={4} fill={color ?? colors.accent} />
      ))}
    </ChartFrame>
  );
}
