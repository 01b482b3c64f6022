import type { DimensionValue, StyleProp, ViewStyle } from 'react-native';
import { PulsingView } from '../motion/PulsingView';
import { radius, useTheme } from '../theme/theme';

type SkeletonProps = {
  width?: DimensionValue;
  height?: number;
  borderRadius?: number;
  style?: StyleProp<ViewStyle>;
};

/** A bar that stands for something still loading. */
export function Skeleton({ width = '100%', height = 16, borderRadius = radius.sm, style }: SkeletonProps) {
  const { colors } = useTheme();
  const shape = { width, height, borderRadius, backgroundColor: colors.surfaceHigh };
  return <PulsingView pulse="placeholder" style={[shape, style]} />;
}
