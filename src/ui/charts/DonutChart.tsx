import { View } from 'react-native';
import { FittedText } from '../text/FittedText';
import { typography, useTheme } from '../theme/theme';
import { type ChartPoint, spokenChart } from './chartSeries';
import { Ring } from './Ring';
import { sliceArcs } from './ringArcs';

type DonutSlice = ChartPoint & { color: string };

type DonutChartProps = {
  slices: DonutSlice[];
  size?: number;
  strokeWidth?: number;
  centerLabel?: string;
  accessibilityLabel: string;
};

export function DonutChart({
  slices,
  size = 140,
  strokeWidth = 16,
  centerLabel,
  accessibilityLabel,
}: DonutChartProps) {
  const { colors } = useTheme();
  return (
    <View
      accessible
      role="img"
      aria-label={spokenChart(accessibilityLabel, slices)}
      style={{ width: size, height: size }}
    >
      <Ring size={size} strokeWidth={strokeWidth} trackColor={colors.surfaceHigh} arcs={sliceArcs(slices)}>
        {centerLabel ? (
          <FittedText style={[typography.h2, { maxWidth: size - 2 * strokeWidth - 12 }]}>
            {centerLabel}
          </FittedText>
        ) : null}
      </Ring>
    </View>
  );
}
