import type { ProgressionPoint, TimelineEvent } from '../../../../api/progress/timeline';

export type Progression = NonNullable<TimelineEvent['progression']>;

/** Numbers come as they are to be shown. */
export const pointText = ({ value, reps }: ProgressionPoint, unit: Progression['unit']) => {
  if (unit !== 'kg') return `${value} km`;
  return reps ? `${value}kg × ${reps}` : `${value}kg`;
};

export const changeText = (percent: number | null | undefined) =>
  percent == null ? '' : ` (${percent > 0 ? '+' : ''}${percent}%)`;

const LEAST = 0.05;

/** How far the member has come from the first weight to the next; full where there is none to aim for. */
export const shareOfWay = ({ first, current, nextTarget }: Progression) => {
  if (nextTarget == null || nextTarget <= first.value) return 1;
  const share = (current.value - first.value) / (nextTarget - first.value);
  return Math.min(1, Math.max(LEAST, share));
};
