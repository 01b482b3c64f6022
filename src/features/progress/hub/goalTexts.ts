import type { WayToGoal, WeightGoal } from '../../../api/progress/progress';
import { translate } from '../../../i18n/translate';
import type { Measures } from '../../../lib/measures/measures';

/** From so many percent of the way on. */
const HEADLINES = [
  [100, 'ui.more.progressOverview.headlineReached'],
  [90, 'ui.more.progressOverview.headlineAlmost'],
  [50, 'ui.more.progressOverview.headlineHalfway'],
  [10, 'ui.more.progressOverview.headlineMomentum'],
] as const;

export const progressHeadline = (percent: number) =>
  HEADLINES.find(([from]) => percent >= from)?.[1] ?? 'ui.more.progressOverview.headlineStarted';

/** 72.0 kg */
export const weightWithTenths = (kg: number, { wt, wtUnit }: Pick<Measures, 'wt' | 'wtUnit'>) =>
  `${wt(kg).toFixed(1)} ${wtUnit}`;

/** What has changed since the start, and what there is to go. */
export const goalParagraph = (
  { startWeightKg, currentWeightKg, targetWeightKg, remainingKg }: WeightGoal & WayToGoal,
  units: Pick<Measures, 'wt' | 'wtUnit'>,
) => {
  const { wt, wtUnit: unit } = units;
  const change = {
    start: weightWithTenths(startWeightKg, units),
    current: weightWithTenths(currentWeightKg, units),
    amount: wt(Math.abs(currentWeightKg - startWeightKg)).toFixed(1),
    unit,
  };
  const summary =
    currentWeightKg <= startWeightKg
      ? translate('ui.more.progressOverview.goalSummaryDown', change)
      : translate('ui.more.progressOverview.goalSummaryUp', change);
  const rest = remainingKg
    ? translate('ui.more.progressOverview.goalRemaining', {
        amount: wt(remainingKg).toFixed(1),
        unit,
        goal: weightWithTenths(targetWeightKg, units),
      })
    : translate('ui.more.progressOverview.goalWeightReached');
  return `${summary} ${rest}`;
};
