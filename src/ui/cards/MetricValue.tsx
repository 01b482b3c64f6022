import type { StyleProp, TextStyle } from 'react-native';
import { FittedText } from '../text/FittedText';
import { spokenLabelProps } from '../text/spokenLabelProps';
import { Text } from '../text/Text';
import { fonts, typography, useTheme } from '../theme/theme';

type MetricValueProps = {
  value: string | number;
  unit?: string;
  size?: keyof typeof SIZES;
  color?: string;
  style?: StyleProp<TextStyle>;
  accessibilityLabel?: string;
};

export function MetricValue({
  value,
  unit,
  size = 'medium',
  color,
  style,
  accessibilityLabel,
}: MetricValueProps) {
  const { colors } = useTheme();
  const look = SIZES[size];
  const written = unit ? `${value} ${unit}` : String(value);
  return (
    <FittedText
      {...spokenLabelProps(accessibilityLabel ?? written, written)}
      style={[look.figure, { color: color ?? colors.textPrimary }, style]}
    >
      {value}
      {unit ? <Text style={[look.unit, { color: colors.textSecondary }]}> {unit}</Text> : null}
    </FittedText>
  );
}

// Figures of equal width keep a running number from trembling.
const SIZES = {
  large: {
    figure: typography.metricLarge,
    unit: { fontFamily: fonts.bodySemi, fontSize: 18, lineHeight: 24, letterSpacing: 0 },
  },
  medium: {
    figure: { ...typography.h1, fontVariant: ['tabular-nums'] },
    unit: { fontFamily: fonts.bodySemi, fontSize: 14, lineHeight: 20, letterSpacing: 0 },
  },
  small: {
    figure: { ...typography.h3, fontVariant: ['tabular-nums'] },
    unit: { fontFamily: fonts.bodyMedium, fontSize: 13, lineHeight: 18, letterSpacing: 0 },
  },
} satisfies Record<string, { figure: TextStyle; unit: TextStyle }>;
