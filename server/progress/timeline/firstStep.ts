import type { Measures } from '../../../src/lib/measures/measures';
import type { WeighIn } from './bodyChanges';
import type { JourneyEvent } from './journeyEvent';

type Workout = { workoutName: string; startedAt: string; startedOn: string };

/** With which the journey begins: the first workout or weigh-in, whichever came first. */
export const firstStep = (
  { weightText }: Pick<Measures, 'weightText'>,
  workout?: Workout,
  weighIn?: WeighIn,
): JourneyEvent | null => {
  const start = {
    id: 'start',
    category: 'life',
    type: 'start',
    evidence: 'measured',
    series: 'start',
  } as const;
  if (workout && (!weighIn || workout.startedAt <= weighIn.at)) {
    return {
      ...start,
      title: 'Your first workout',
      detail: workout.workoutName,
      source: 'Workout log',
      occurredAt: workout.startedAt,
      date: workout.startedOn,
    };
  }
  if (!weighIn) return null;
  const { at, date, weightKg, source } = weighIn;
  return {
    ...start,
    title: 'Your first weigh-in',
    detail: weightText(weightKg),
    source,
    occurredAt: at,
    date,
  };
};
