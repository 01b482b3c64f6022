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

/** What has changed since the start, and what there is to go. */
export const goalParagraph = (
  { startWeightKg, currentWeightKg, targetWeightKg, remainingKg }: WeightGoal & WayToGoal,
  { wt, wtUnit: unit, weightWithTenths }: Measures,
) => {
  const change = {
    start: weightWithTenths(startWeightKg),
    current: weightWithTenths(currentWeightKg),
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
        goal: weightWithTenths(targetWeightKg),
      })
    : translate('ui.more.progressOverview.goalWeightReached');
  return `${summary} ${rest}`;
};
