import type { ProgressionPoint, TimelineEvent } from '../../../../api/progress/timeline';
import type { Measures } from '../../../../lib/measures/measures';

export type Progression = NonNullable<TimelineEvent['progression']>;

export const pointText = (
  { value, reps }: ProgressionPoint,
  unit: Progression['unit'],
  { wt, wtUnit }: Pick<Measures, 'wt' | 'wtUnit'>,
) => {
  if (unit !== 'kg') return `${value} km`;
  const weight = `${wt(value)}${wtUnit}`;
  return reps ? `${weight} × ${reps}` : weight;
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
