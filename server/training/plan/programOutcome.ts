import type { MeasurementField } from '../../../src/api/progress/measurements';
import type { ProgramProgress } from '../../../src/api/training/programs';
import type { Tools } from '../../frame/area';
import { weighIns } from '../../health/bodyWeight';
import { mustKeepWeight, traineeOf } from '../workout/trainee';
import { nextProgram } from './choosePlan';
import type { Followed } from './followedPrograms';

type Outcome = Pick<
  ProgramProgress,
  'weight' | 'bodyFat' | 'adherencePercent' | 'totalSetsLogged' | 'nextProgram'
>;
type Measured = { loggedAt: string } & Partial<Record<MeasurementField, number | null>>;

/** Measured nearest to the first and to the last day; null where that is one and the same entry. */
const changeBetween = (measurements: Measured[], field: MeasurementField, start: string, end: string) => {
  const measured = measurements.filter((entry) => entry[field] != null);
  const nearestTo = (moment: string) => {
    const distance = ({ loggedAt }: Measured) => Math.abs(Date.parse(loggedAt) - Date.parse(moment));
    return measured.toSorted((one, other) => distance(one) - distance(other))[0];
  };
  const [first, last] = [nearestTo(start), nearestTo(end)];
  return first && last && first !== last ? { start: first[field]!, end: last[field]! } : null;
};

/** What a finished programme came to, and what could follow it. */
export const programOutcome = (
  { db, member, today }: Pick<Tools, 'db' | 'member' | 'today'>,
  { program, course, joinedAt }: Followed,
  finishedAt: string,
  finishedPrograms: string[],
): Outcome => {
  const memberId = member().id;
  const measurements = db.measurements.newestFirst(memberId);
  const weighed = weighIns(db, member()).map(({ at, weightKg }) => ({ loggedAt: at, weightKg }));
  const workoutIds = JSON.stringify(program.workouts.map(({ id }) => id));
  const trainee = traineeOf(db, memberId, today(member()));
  const next = nextProgram(trainee, finishedPrograms);
  const change = (measured: Measured[], field: MeasurementField) => {
    const between = changeBetween(measured, field, joinedAt, finishedAt);
    // The page praises whatever was lost. What was gained it only tells.
    return between && (between.end >= between.start || !mustKeepWeight(trainee)) ? between : null;
  };
  const weight = change(weighed, 'weightKg');
  const bodyFat = change(measurements, 'bodyFatPercent');
  return {
    weight: weight && { startKg: weight.start, currentKg: weight.end },
    bodyFat: bodyFat && { startPercent: bodyFat.start, currentPercent: bodyFat.end },
    adherencePercent: Math.round((course.completedWorkouts / course.totalWorkouts) * 100),
    totalSetsLogged: db.workoutSets.countBetween(memberId, joinedAt, finishedAt, workoutIds)!.sets,
    nextProgram: next ? { id: next.id, name: next.name, durationWeeks: next.durationWeeks } : null,
  };
};
