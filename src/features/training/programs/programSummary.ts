import type { ProgramProgress } from '../../../api/training/programs';
import { translate } from '../../../i18n/translate';
import type { Measures } from '../../../lib/measures/measures';
import { roundToTenths } from '../../../lib/roundToTenths';

export type SummaryRow = { label: string; value: string; change?: { text: string; isGood: boolean } };

type Units = Pick<Measures, 'wt' | 'wtUnit'>;

const signOf = (change: number) => (change > 0 ? '+' : change < 0 ? '-' : '');

/** Rounded in kilograms first, 10 lb would be 9.9. */
const weightChange = ({ weight }: ProgramProgress, { wt }: Units) =>
  weight ? wt(weight.currentKg - weight.startKg) : 0;

/** Null for whoever kept or gained weight. */
export const weightLost = (progress: ProgramProgress, units: Units) => {
  const change = weightChange(progress, units);
  return change < 0 ? -change : null;
};

/** What a finished programme came to, as far as it was measured. */
export const summaryRows = (progress: ProgramProgress, units: Units): SummaryRow[] => {
  const { wt, wtUnit } = units;
  const { program, weight, bodyFat, adherencePercent, completedWorkouts, totalSetsLogged } = progress;
  const rows: SummaryRow[] = [];
  if (weight) {
    const change = weightChange(progress, units);
    rows.push({
      label: translate(`ui.train.programCompletion.${change < 0 ? 'weightLoss' : 'weightChange'}`),
      value: translate('ui.train.programCompletion.weightValue', {
        start: wt(weight.startKg),
        current: wt(weight.currentKg),
        unit: wtUnit,
      }),
      change: { text: `${signOf(change)}${Math.abs(change)}${wtUnit}`, isGood: change <= 0 },
    });
  }
  if (bodyFat) {
    const { startPercent, currentPercent } = bodyFat;
    const change = roundToTenths(currentPercent - startPercent);
    rows.push({
      label: translate('ui.train.programCompletion.bodyFat'),
      value: `${startPercent}% → ${currentPercent}%`,
      change: { text: `${signOf(change)}${Math.abs(change)}%`, isGood: change <= 0 },
    });
  }
  if (adherencePercent != null) {
    rows.push({
      label: translate('ui.train.programCompletion.adherence'),
      value: translate('ui.train.programCompletion.adherenceValue', { weeks: program.durationWeeks }),
      change: { text: `${adherencePercent}%`, isGood: false },
    });
  }
  rows.push({
    label: translate('ui.train.programCompletion.workouts'),
    value: translate('ui.train.programCompletion.workoutsValue', {
      finished: completedWorkouts,
      count: totalSetsLogged ?? 0,
    }),
  });
  return rows;
};
