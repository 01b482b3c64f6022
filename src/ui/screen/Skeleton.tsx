import { Animated, type DimensionValue, type StyleProp, type ViewStyle } from 'react-native';
import { radius, useTheme } from '../theme';
import { usePulse } from '../usePulse';

export type SkeletonProps = {
  width?: DimensionValue;
  height?: number;
  borderRadius?: number;
  style?: StyleProp<ViewStyle>;
};

/** A bar that stands for something still loading. */
export function Skeleton({ width = '100%', height = 16, borderRadius = radius.sm, style }: SkeletonProps) {
  const { colors } = useTheme();
  const pulse = usePulse();
  const shape = { width, height, borderRadius, backgroundColor: colors.surfaceHigh };
  return <Animated.View aria-hidden style={[shape, pulse, style]} />;
}
