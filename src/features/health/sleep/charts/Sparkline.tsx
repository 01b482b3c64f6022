import { View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { useTheme } from '../../../../ui/theme/theme';
import { sparklinePath } from './chartShapes';

type SparklineProps = { values: number[]; width?: number; height?: number; color?: string };

/** A decoration: the figure and its change stand beside it in words. */
export function Sparkline({ values, width = 64, height = 24, color }: SparklineProps) {
  const { colors } = useTheme();
  const path = sparklinePath(values, width, height);
  return (
    <View aria-hidden style={{ width, height }}>
      {path && (
        <Svg width={width} height={height}>
          <Path
            d={path}
            stroke={color ?? colors.accent}
            strokeWidth={2}
            strokeLinejoin="round"
            strokeLinecap="round"
            fill="none"
          />
        </Svg>
      )}
    </View>
  );
}
