/** In kilograms; `pct` of the way is behind the member. */
export type WeightGoalProgress = { start: number; current: number; target: number; pct: number };

/** Scales differ by more from one morning to the next. */
export const SAME_KG = 0.05;

const percentDone = (start: number, current: number, target: number) => {
  const way = target - start;
  if (Math.abs(way) < SAME_KG) return 100;
  const done = (current - start) / way;
  return Math.min(1, Math.max(0, done)) * 100;
};

/** What there is to go; nothing once the target is passed: who aimed for 70 kg and weighs 69 has arrived. */
export const remainingKg = ({ start, current, target }: Omit<WeightGoalProgress, 'pct'>) => {
  const left = Math.abs(target - current);
  const way = target - start;
  const isPassed = Math.abs(way) >= SAME_KG && way * (current - target) > 0;
  return left < SAME_KG || isPassed ? 0 : left;
};

export const weightGoalProgress = (
  profile: { targetWeightKg?: number | null; weightKg?: number | null } | null | undefined,
  measurements: readonly { loggedAt: string; weightKg?: number | null }[] = [],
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
