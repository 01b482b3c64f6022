import type { ProgressionPoint, TimelineEvent } from '../../../src/api/progress/timeline';
import type { SetLog } from '../../../src/api/training/workoutSessions';
import type { Measures } from '../../../src/lib/measures/measures';
import { roundToTenths } from '../../../src/lib/roundToTenths';
import { exerciseById } from '../../content/exerciseCatalogue';
import { englishDate } from '../../frame/englishDate';
import type { BestSet } from '../../store/workouts';
import { bestOf, recordsIn } from '../../training/sessions/sessionFigures';
import type { JourneyEvent } from './journeyEvent';

type Workout = { id: string; workoutName: string; startedAt: string; startedOn: string };

type Page = { best: BestSet; on: string; first: ProgressionPoint | null; latest: ProgressionPoint | null };

/** With null where no weight was lifted: such sets have no series that a weight could continue. */
const pointOf = ({ weightKg, reps }: BestSet, at: string): ProgressionPoint | null =>
  weightKg ? { value: weightKg, at, reps } : null;

/** 5 % more, in steps that can be loaded; none for weights so light that this is no step. */
export const nextTarget = (weightKg: number) => {
  const target = Math.round((weightKg * 210) / 100) / 2;
  return target > weightKg ? target : null;
};

const progressionOf = (
  { first, latest }: Page,
  current: ProgressionPoint | null,
): TimelineEvent['progression'] => {
  if (!first || !latest || !current) return null;
  return {
    unit: 'kg',
    first,
    previous: latest === first ? null : latest,
    current,
    // More repetitions with the same weight are no change in percent.
    percentChange: roundToTenths((current.value / latest.value - 1) * 100) || null,
    nextTarget: nextTarget(current.value),
  };
};

/** Takes workouts in the order in which they were done, and gives the records that each of them holds. */
export const openRecordBook = ({ weightText }: Pick<Measures, 'weightText'>) => {
  const amount = ({ weightKg, reps }: BestSet) =>
    weightKg ? `${weightText(weightKg)} × ${reps}` : `${reps} reps`;
  const pages = new Map<string, Page>();
  return (
    { id, workoutName, startedAt, startedOn }: Workout,
    sets: (BestSet & Pick<SetLog, 'isWarmup'>)[],
  ): JourneyEvent[] => {
    const working = sets.filter(({ isWarmup }) => !isWarmup);
    const exerciseIds = [...new Set(working.map(({ exerciseId }) => exerciseId))];
    const records = recordsIn(
      working,
      exerciseIds.flatMap((exerciseId) => pages.get(exerciseId)?.best ?? []),
    );
    const events = records.map((record): JourneyEvent => {
      const { exerciseId } = record;
      const before = pages.get(exerciseId)!;
      const current = pointOf(record, startedAt);
      pages.set(exerciseId, { best: record, on: startedOn, first: before.first ?? current, latest: current });
      return {
        id: `record:${id}:${exerciseId}`,
        category: 'strength',
        type: 'pr',
        title: `${exerciseById.get(exerciseId)!.name}: ${amount(record)}`,
        detail: `Your best before was ${amount(before.best)}, on ${englishDate(before.on)}.`,
        occurredAt: startedAt,
        evidence: 'measured',
        source: 'Workout log',
        context: workoutName,
        progression: progressionOf(before, current),
        date: startedOn,
        series: exerciseId,
      };
    });
    for (const exerciseId of exerciseIds) {
      const best = pages.has(exerciseId) ? undefined : bestOf(working, exerciseId);
      const first = best && pointOf(best, startedAt);
      if (best) pages.set(exerciseId, { best, on: startedOn, first: first ?? null, latest: first ?? null });
    }
    return events;
  };
};
