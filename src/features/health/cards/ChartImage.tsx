import type { ReactNode } from 'react';
import { View } from 'react-native';
import Svg, { Text, type TextProps } from 'react-native-svg';
import { useChartLetters } from '../../../ui/charts/useChartLetters';
import { fonts, useTheme } from '../../../ui/theme/theme';

type ChartImageProps = { width: number; height: number; spoken: string; children: ReactNode };

/** A drawing that screen readers take as one picture, with its figures in words. */
export function ChartImage({ width, height, spoken, children }: ChartImageProps) {
  return (
    <View accessible role="img" aria-label={spoken} style={{ width, height }}>
      <Svg aria-hidden width={width} height={height}>
        {children}
      </Svg>
    </View>
  );
}

type ChartLabelProps = TextProps & {
  /** How much larger than drawn there is room for. */
  most?: number;
  children: string;
};

export function ChartLabel({ most, children, ...place }: ChartLabelProps) {
  const { colors } = useTheme();
  const letters = useChartLetters(most);
  return (
    <Text fontSize={letters} fontFamily={fonts.body} fill={colors.textMuted} {...place}>
      {children}
    </Text>
  );
}
