import Svg, { Circle, Path } from 'react-native-svg';
import { useTheme } from '../../ui/theme/theme';
import type { RoutePath } from './track/routeToSvgPath';

type RouteDrawingProps = {
  path: RoutePath;
  width: number;
  height: number;
  color: string;
  strokeWidth: number;
  endRadius: number;
};

/** A line from a green dot to an orange one. */
export function RouteDrawing({ path, width, height, color, strokeWidth, endRadius }: RouteDrawingProps) {
  const { colors } = useTheme();
  const { d, start, end } = path;
  return (
    <Svg aria-hidden width={width} height={height}>
      <Path
        d={d}
        fill="none"
        stroke={color}
        strokeWidth={strokeWidth}
        strokeLinejoin="round"
        strokeLinecap="round"
      />
      <Circle cx={start.x} cy={start.y} r={5} fill={colors.success} />
      <Circle cx={end.x} cy={end.y} r={endRadius} fill={colors.orange} />
    </Svg>
  );
}
