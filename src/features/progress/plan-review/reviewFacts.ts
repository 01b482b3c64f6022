import type { ProgressOverview } from '../../../api/progress/progress';
import type { Recommendation } from '../../../api/training/recommendations';
import type { WorkoutSession } from '../../../api/training/workoutSessions';
import { translate } from '../../../i18n/translate';
import { roundToTenths } from '../../../lib/roundToTenths';

const MOST_WORKOUTS = 3;

/** The history comes newest first. */
export const recentWorkouts = (history: readonly WorkoutSession[]) => {
  const recent: WorkoutSession[] = [];
  // Years of it lie behind the few.
  for (const session of history) {
    if (recent.length === MOST_WORKOUTS) break;
    if (session.status === 'completed') recent.push(session);
  }
  return recent;
};

/** In kilograms, whatever the member reads elsewhere; `change` is null after a single weigh-in. */
export const weightTrend = (weightHistory: ProgressOverview['weightHistory']) => {
  const [latest, previous] = weightHistory.slice(-2).reverse();
  if (!latest) return null;
  return {
    kg: roundToTenths(latest.weightKg),
    change: previous ? roundToTenths(latest.weightKg - previous.weightKg) : null,
  };
};

/** +0.5 */
export const signedChange = (change: number) => (change > 0 ? `+${change}` : String(change));

export const adviceOf = ({ kind, suggestedProgramName }: Recommendation) =>
  kind === 'no_change'
    ? translate('progress.review.continueCurrent')
    : translate('progress.review.switchTo', {
        program: suggestedProgramName || translate('progress.review.aNewProgram'),
      });
