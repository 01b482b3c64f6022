import { Line, Rect } from 'react-native-svg';
import { useTranslate } from '../../../../i18n/useTranslate';
import { ChartImage } from '../../../../ui/charts/ChartImage';
import { ChartLabel } from '../../../../ui/charts/ChartLabel';
import { useTheme } from '../../../../ui/theme/theme';
import { clockText, NOON } from '../statistics/bedTimes';
import { type NightWindow, sleepWindowShapes } from './chartShapes';

const TICKS = [
  'ui.components.recoveryCharts.tick6pm',
  'ui.components.recoveryCharts.tick12am',
  'ui.components.recoveryCharts.tick6am',
  'ui.components.recoveryCharts.tick12pm',
] as const;

type SleepWindowChartProps = { nights: NightWindow[]; width: number; height?: number };

/** From bedtime down to waking up, night by night. */
export function SleepWindowChart({ nights, width, height = 170 }: SleepWindowChartProps) {
  const { colors } = useTheme();
  const translate = useTranslate();
  if (nights.length === 0) return null;
  const { left, right, labelX, lines, bars } = sleepWindowShapes(nights, width, height);
  const times = nights.map(({ label, bedMin, wakeMin }) =>
    `${label} ${clockText(bedMin + NOON)} – ${clockText(wakeMin)}`.trim(),
  );
  return (
    <ChartImage
      width={width}
      height={height}
      spoken={[translate('ui.components.recoveryCharts.windowA11y', { count: nights.length }), ...times].join(
        ', ',
      )}
    >
      {TICKS.map((tick, index) => (
        <Line
          key={tick}
          x1={left}
          x2={right}
          y1={lines[index]}
          y2={lines[index]}
          stroke={colors.border}
          strokeWidth={1}
        />
      ))}
      {TICKS.map((tick, index) => (
        <ChartLabel key={tick} most={1.2} x={labelX} y={lines[index]! + 3}>
          {translate(tick)}
        </ChartLabel>
      ))}
      {bars.map(({ center, bar }) => (
        <Rect key={center} {...bar} fill={colors.aiAccent} />
      ))}
      {bars.map(({ center, label }) =>
        label ? (
          <ChartLabel key={center} x={center} y={height - 5} textAnchor="middle">
            {label}
          </ChartLabel>
        ) : null,
      )}
    </ChartImage>
  );
}
