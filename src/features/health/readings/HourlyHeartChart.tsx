import { StyleSheet, View } from 'react-native';
import Svg, { Line, Rect } from 'react-native-svg';
import { Text } from '../../../ui/text/Text';
import { themed, typography, useTheme } from '../../../ui/theme/theme';
import { HEART_RED } from './heartRed';
import { type HourlyHeartRange, hourlyHeartShapes } from './hourlyHeartShapes';
import { MeasuredWidth } from './MeasuredWidth';

type HourlyHeartChartProps = {
  hourly: HourlyHeartRange[];
  width: number;
  height: number;
  color?: string;
};

export function HourlyHeartChart({ hourly, width, height, color = HEART_RED }: HourlyHeartChartProps) {
  const { colors } = useTheme();
  const { lines, bars } = hourlyHeartShapes(hourly, width, height);
  return (
    <Svg aria-hidden width={width} height={height}>
      {lines.map((x) => (
        <Line key={x} x1={x} x2={x} y1={0} y2={height} stroke={colors.border} strokeWidth={1} />
      ))}
      {bars.map((bar) => (
        <Rect key={bar.x} {...bar} fill={color} />
      ))}
    </Svg>
  );
}

const CAPTIONS = ['00:00', '06:00', '12:00', '18:00', '24:00'];

/** The chart over the whole width, with its hours. The figures beside it say the same in words. */
export function HeartDayChart({ hourly, height }: { hourly: HourlyHeartRange[]; height: number }) {
  const styles = useStyles();
  return (
    <View aria-hidden style={styles.chart}>
      <MeasuredWidth height={height}>
        {(width) => <HourlyHeartChart hourly={hourly} width={width} height={height} />}
      </MeasuredWidth>
      <View style={styles.captions}>
        {CAPTIONS.map((caption) => (
          // Five of them have to stand side by side at any text size.
          <Text key={caption} maxFontSizeMultiplier={1.2} style={styles.caption}>
            {caption}
          </Text>
        ))}
      </View>
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    chart: { gap: 4 },
    captions: { flexDirection: 'row', justifyContent: 'space-between' },
    caption: { ...typography.meta, fontSize: 11, lineHeight: 16, letterSpacing: 0, color: colors.textMuted },
  }),
);
