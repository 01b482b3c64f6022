import { Circle, Line, Path } from 'react-native-svg';
import { ChartImage } from '../../../ui/charts/ChartImage';
import { linePath } from '../../../ui/charts/chartSeries';
import { useTheme } from '../../../ui/theme/theme';
import type { DatedValue } from '../measurements/measurementChanges';
import { weightGoalPlaces } from './chartPlaces';

type WeightGoalChartProps = {
  /** In the member's unit, oldest first. */
  points: readonly DatedValue[];
  goal: number | null;
  width: number;
  height?: number;
  accessibilityLabel: string;
};

/** How a weight has moved towards its goal. The figures stand around it. */
export function WeightGoalChart({
  points,
  goal,
  width,
  height = 130,
  accessibilityLabel,
}: WeightGoalChartProps) {
  const { colors } = useTheme();
  if (!points.length) return null;
  const shapes = weightGoalPlaces(
    points.map(({ value }) => value),
    goal,
    { width, height },
  );
  const [first, last] = [shapes.places[0]!, shapes.places.at(-1)!];
  return (
    <ChartImage width={shapes.width} height={height} spoken={accessibilityLabel}>
      {shapes.goalY !== null && (
        <Line
          x1={shapes.left}
          x2={shapes.right}
          y1={shapes.goalY}
          y2={shapes.goalY}
          stroke={colors.success}
          strokeWidth={1.25}
          strokeDasharray={[4, 4]}
        />
      )}
      <Path
        d={linePath(shapes.places)}
        stroke={colors.accent}
        strokeWidth={2.25}
        strokeLinecap="round"
        strokeLinejoin="round"
        fill="none"
      />
      <Circle cx={first.x} cy={first.y} r={3.5} fill={colors.accent} />
      <Circle cx={last.x} cy={last.y} r={4} fill={colors.accent} />
    </ChartImage>
  );
}
