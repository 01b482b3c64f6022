import type { CatalogueProgram } from '../../content/programs/program';
import { englishDate } from '../../frame/englishDate';
import type { JourneyEvent } from './journeyEvent';

type Workout = { id: string; startedAt: string; startedOn: string; completedAt: string };
type Finish = {
  program: Pick<CatalogueProgram, 'id' | 'name'>;
  finishedAt: string;
  completedWorkouts: number;
  totalWorkouts: number;
};

const isRound = (count: number) => [10, 25, 50].includes(count) || (count > 0 && count % 100 === 0);

const WORKED_OUT = { category: 'life', evidence: 'estimated', source: 'Workout log' } as const;

/** The workouts come in the order in which they were done. */
export const roundNumbers = (workouts: readonly Pick<Workout, 'startedAt' | 'startedOn'>[]) =>
  workouts.flatMap(({ startedAt, startedOn }, index): JourneyEvent[] => {
    const count = index + 1;
    if (!isRound(count)) return [];
    return [
      {
        ...WORKED_OUT,
        id: `workouts:${count}`,
        type: 'milestone',
        title: `${count} workouts`,
        detail: `Since your first one on ${englishDate(workouts[0]!.startedOn)}.`,
        occurredAt: startedAt,
        date: startedOn,
        series: 'workouts',
      },
    ];
  });

/** Each at the workout that ended it. One that ended two runs of a short programme is one milestone. */
export const finishedPrograms = (finishes: readonly Finish[], workouts: readonly Workout[]) => {
  const events = finishes.flatMap(({ program, finishedAt, completedWorkouts, totalWorkouts }) => {
    const last = workouts.find(({ completedAt }) => completedAt === finishedAt);
    if (!last) return [];
    const event: JourneyEvent = {
      ...WORKED_OUT,
      id: `program:${program.id}:${last.id}`,
      type: 'program_complete',
      title: program.name,
      detail: `Finished, with ${completedWorkouts} of ${totalWorkouts} workouts.`,
      occurredAt: last.startedAt,
      date: last.startedOn,
      series: `program:${program.id}:${last.id}`,
    };
    return [event];
  });
  return [...new Map(events.map((event) => [event.id, event])).values()];
};
