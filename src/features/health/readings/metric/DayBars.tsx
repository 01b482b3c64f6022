import { Circle, Line, Rect } from 'react-native-svg';
import type { HealthMetricKey, HealthMetricPoint } from '../../../../api/health/healthMetrics';
import { useTranslate } from '../../../../i18n/useTranslate';
import { ChartImage } from '../../../../ui/charts/ChartImage';
import { ChartLabel } from '../../../../ui/charts/ChartLabel';
import { spokenChart } from '../../../../ui/charts/chartSeries';
import { useTheme } from '../../../../ui/theme/theme';
import { dayLabel } from '../dayLabel';
import { rounded } from '../rounded';
import { dayBarShapes } from './dayBarShapes';
import { valueOfPoint } from './metricFacts';
import { HEALTH_METRICS, useMetricColor } from './metrics';

type DayBarsProps = {
  metric: HealthMetricKey;
  days: string[];
  points: HealthMetricPoint[];
  width: number;
  height: number;
};

/** A bar for each day, or the span between its lowest and highest value. */
export function DayBars({ metric, days, points, width, height }: DayBarsProps) {
  const { colors } = useTheme();
  const translate = useTranslate();
  const color = useMetricColor(metric);
  const { lines, shapes, captions, captionY } = dayBarShapes(metric, days, points, width, height);
  const { title, decimals } = HEALTH_METRICS[metric];
  const today = days.at(-1)!;
  const spoken = points.flatMap((point) => {
    const value = valueOfPoint(metric, point);
    if (value === null) return [];
    const first = rounded(value, decimals);
    // Of a blood pressure both numbers are drawn.
    const whole = point.diastolic == null ? first : `${first}/${point.diastolic}`;
    return [{ label: dayLabel(point.date, today, translate), value: whole }];
  });
  return (
    <ChartImage width={width} height={height} spoken={spokenChart(translate(title), spoken)}>
      {lines.map((y) => (
        <Line key={y} x1={0} x2={width} y1={y} y2={y} stroke={colors.border} strokeWidth={1} />
      ))}
      {shapes.map(({ date, box, isSpan }) => (
        // The mean stands out as a dot on the pale span of a heart rate.
        <Rect key={date} {...box} fill={color} opacity={isSpan && metric === 'heartRate' ? 0.35 : 1} />
      ))}
      {shapes.map(({ date, dot }) => dot && <Circle key={date} {...dot} fill={color} />)}
      {captions.map(({ x, text }) => (
        <ChartLabel key={x} x={x} y={captionY} textAnchor="middle">
          {text}
        </ChartLabel>
      ))}
    </ChartImage>
  );
}
