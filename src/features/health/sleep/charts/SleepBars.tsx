import { Line, Rect } from 'react-native-svg';
import { useTranslate } from '../../../../i18n/useTranslate';
import { ChartImage } from '../../../../ui/charts/ChartImage';
import { ChartLabel } from '../../../../ui/charts/ChartLabel';
import { fonts, useTheme } from '../../../../ui/theme/theme';
import { hm } from '../statistics/durations';
import { type SleptNight, sleepBarShapes } from './chartShapes';

type SleepBarsProps = { nights: SleptNight[]; needHours: number; width: number; height?: number };

/** Hours slept, night by night; nights that met the need stand out. */
export function SleepBars({ nights, needHours, width, height = 150 }: SleepBarsProps) {
  const { colors } = useTheme();
  const translate = useTranslate();
  if (nights.length === 0) return null;
  const { left, right, base, needY, bars } = sleepBarShapes(nights, needHours, width, height);
  return (
    <ChartImage
      width={width}
      height={height}
      spoken={translate('ui.components.recoveryCharts.sleepBarsA11y', {
        need: needHours,
        nights: nights.map(({ label, hours }) => `${label} ${hm(hours * 60)}`).join(', '),
      })}
    >
      <Line x1={left} x2={right} y1={base} y2={base} stroke={colors.border} strokeWidth={1} />
      {bars.map(({ center, bar, met }) => (
        <Rect key={center} {...bar} fill={colors.accent} opacity={met ? 1 : 0.55} />
      ))}
      {bars.map(({ center, label }) =>
        label ? (
          <ChartLabel key={center} x={center} y={height - 5} textAnchor="middle">
            {label}
          </ChartLabel>
        ) : null,
      )}
      <Line
        x1={left}
        x2={right}
        y1={needY}
        y2={needY}
        stroke={colors.success}
        strokeWidth={1.5}
        strokeDasharray={[5, 4]}
      />
      <ChartLabel
        x={right}
        y={needY - 4}
        textAnchor="end"
        fontFamily={fonts.bodySemi}
        fill={colors.successText}
      >
        {translate('ui.components.recoveryCharts.need', { hours: needHours })}
      </ChartLabel>
    </ChartImage>
  );
}
