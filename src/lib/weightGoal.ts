import type { OnboardingProfile } from '../api/account/onboarding';
import type { Measurement } from '../api/progress/measurements';
import { translate } from '../i18n/translate';

/** In kilograms; `pct` of the way is behind the member. */
export type WeightGoalProgress = { start: number; current: number; target: number; pct: number };

/** Scales differ by more from one morning to the next. */
const SAME_KG = 0.05;

const percentDone = (start: number, current: number, target: number) => {
  const way = target - start;
  if (Math.abs(way) < SAME_KG) return 100;
  const done = (current - start) / way;
  return Math.min(1, Math.max(0, done)) * 100;
};

export const weightGoalProgress = (
  profile: Pick<OnboardingProfile, 'targetWeightKg' | 'weightKg'> | null | undefined,
  measurements: readonly Measurement[] = [],
): WeightGoalProgress | undefined => {
  const target = profile?.targetWeightKg;
  const weights = [...measurements]
    .sort((one, other) => Date.parse(one.loggedAt) - Date.parse(other.loggedAt))
    .flatMap(({ weightKg }) => weightKg ?? []);
  const current = weights.at(-1) ?? profile?.weightKg;
  if (target == null || current == null) return undefined;
  const start = weights[0] ?? current;
  return { start, current, target, pct: percentDone(start, current, target) };
};

/** How far the member has come, and how far there is to go. */
export const weightGoalText = ({ start, current, target }: WeightGoalProgress) => {
  const change = current - start;
  const left = Math.abs(target - current);
  const way = target - start;
  // Who aimed for 70 kg and weighs 69 has no kilogram to go.
  const passed = Math.abs(way) >= SAME_KG && way * (current - target) > 0;
  const rest =
    left < SAME_KG || passed
      ? translate('ui.today.today.goalReached')
      : translate('ui.today.today.kgToGo', { value: left.toFixed(1) });
  if (Math.abs(change) < SAME_KG) return rest;
  const value = Math.abs(change).toFixed(1);
  return change < 0
    ? translate('ui.today.today.kgDown', { value, rest })
    : translate('ui.today.today.kgUp', { value, rest });
};
