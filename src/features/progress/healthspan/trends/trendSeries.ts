import type { LongTermTrendMonth } from '../../../../api/progress/healthspan';
import type { TextKey } from '../../../../i18n/translate';
import type { Measures } from '../../../../lib/measures/measures';

type Figure = Exclude<keyof LongTermTrendMonth, 'month' | 'diastolic'>;
type Shown = { unit: string; value: (stored: number) => number };

export type TrendSeries = { figure: Figure; title: TextKey; shown: (units: Measures) => Shown };

const asStored = (unit: string) => () => ({ unit, value: (stored: number) => stored });

export const TREND_SERIES: TrendSeries[] = [
  {
    figure: 'weightKg',
    title: 'ui.progress.healthTrends.weight',
    shown: ({ wt, wtUnit }) => ({ unit: wtUnit, value: wt }),
  },
  {
    figure: 'waistCm',
    title: 'ui.progress.healthTrends.waist',
    shown: ({ len, lenUnit }) => ({ unit: lenUnit, value: len }),
  },
  { figure: 'restingHr', title: 'ui.progress.healthTrends.restingHeartRate', shown: asStored('bpm') },
  { figure: 'hrvMs', title: 'ui.progress.healthTrends.hrv', shown: asStored('ms') },
  { figure: 'sleepHours', title: 'ui.progress.healthTrends.sleep', shown: asStored('h') },
  { figure: 'steps', title: 'ui.progress.healthTrends.stepsPerDay', shown: asStored('') },
  { figure: 'systolic', title: 'ui.progress.healthTrends.bloodPressureTop', shown: asStored('mmHg') },
  { figure: 'vo2max', title: 'ui.progress.healthTrends.vo2max', shown: asStored('mL/kg/min') },
];

/** The months that have a value, as the member reads it. */
export const pointsOf = (months: LongTermTrendMonth[], figure: Figure, value: Shown['value']) =>
  months.flatMap((item) => {
    const stored = item[figure];
    return stored == null ? [] : [{ month: item.month, value: value(stored) }];
  });

/** The lower number of the pressure, from the last month that has one. */
export const latestDiastolic = (months: LongTermTrendMonth[]) =>
  months.filter(({ diastolic }) => diastolic != null).at(-1)?.diastolic ?? null;
