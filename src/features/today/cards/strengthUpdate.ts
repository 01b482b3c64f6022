import type { ProgressInsights } from '../../../api/progress/progress';

const MAX_AGE_MS = 7 * 24 * 3_600_000;

/** The member's newest gain in strength, for a week. `id` is another one as soon as more is lifted. */
export const strengthUpdate = (insights: ProgressInsights | undefined, now: Date) => {
  const update = insights?.cards.find(({ kind }) => kind === 'strength')?.strength;
  if (!update || now.getTime() - Date.parse(update.lastAt) > MAX_AGE_MS) return null;
  return { ...update, id: `${update.exerciseName}:${update.toKg}` };
};
