import { cameBackOn } from '../../../../src/lib/training/longBreak';
import type { Asker } from '../../asker';

/** The weight that the member took for an exercise last time, and whether they have had a long break since. */
export const lastLifted = ({ db, member, today }: Asker, exerciseId: string) => {
  const { id } = member();
  const last = db.workoutSets.lastWeight(id, exerciseId);
  if (!last?.weightKg) return undefined;
  const trainedOn = db.workoutSessions.completedDates(id).map(({ date }) => date);
  const isBeforeBreak = cameBackOn(last.startedOn, trainedOn, today(member())) !== undefined;
  return { weightKg: last.weightKg, isBeforeBreak };
};

/** What to begin with again. */
export const afterBreak = (weightKg: number) => Math.round(weightKg / 2);
