import { Circle, Path } from 'react-native-svg';
import { useTheme } from '../theme/theme';
import type { BarChartProps } from './BarChart';
import { ChartFrame } from './ChartFrame';
import { linePath, linePlaces } from './chartSeries';

type LineChartProps = BarChartProps & {
  /** False fits the scale to the values, for those that change little, such as a body weight. */
  fromZero?: boolean;
};

export function LineChart({
  data,
  width = 320,
  height = 160,
  color,
  accessibilityLabel,
  fromZero = true,
}: LineChartProps) {
  const { colors } = useTheme();
  const stroke = color ?? colors.accent;
  const first = data[0];
  const last = data.at(-1);
  if (!first || !last) return null;
  const places = linePlaces(data, width, height, fromZero);
  return (
    <ChartFrame
      data={data}
      width={width}
      height={height}
      accessibilityLabel={accessibilityLabel}
      labels={[
        { x: places[0]!.x, text: first.label, anchor: 'start' as const },
        { x: places.at(-1)!.x, text: last.label, anchor: 'end' as const },
      ].slice(0, data.length)}
    >
      <Path
        d={linePath(places)}
        stroke={stroke}
        strokeWidth={2.5}
        strokeLinejoin="round"
        strokeLinecap="round"
        fill="none"
      />
      {places.map(({ x, y }) => (
        <Circle key={x} cx={x} cy={y} r={3.5} fill={stroke} />
      ))}
    </ChartFrame>
  );
}
