import type { ProgressOverview } from '../../../src/api/progress/progress';
import {
  remainingKg,
  type WeightGoalProgress,
  weightGoalProgress,
} from '../../../src/lib/measures/weightGoal';
import { toHundredths } from '../../../src/lib/toHundredths';
import { toTenths } from '../../../src/lib/toTenths';
import { exerciseById } from '../../content/exerciseCatalogue';
import type { Db } from '../../store/database';

/** 100 only for whoever has arrived. Who began at their target and has left it since hasn't come any nearer. */
const wholePercent = (progress: WeightGoalProgress) => {
  if (!remainingKg(progress)) return 100;
  // What is half comes out as 49.99999999999999 now and then.
  const percent = Math.floor(toHundredths(progress.pct));
  return percent < 100 ? percent : 0;
};

/** It begins with the first weigh-in. */
export const weightGoal = (db: Db, memberId: string): ProgressOverview['goal'] => {
  const weighIns = db.measurements.weighIns(memberId);
  const [first] = weighIns;
  if (!first) return null;
  const progress = weightGoalProgress(db.assessments.find({ memberId }), weighIns);
  return {
    startedAt: first.loggedAt,
    percent: progress ? wholePercent(progress) : null,
    startWeightKg: first.weightKg,
    currentWeightKg: weighIns.at(-1)!.weightKg,
    targetWeightKg: progress?.target ?? null,
    remainingKg: progress ? toTenths(remainingKg(progress)) : null,
  };
};

export const progressOverview = (db: Db, memberId: string): ProgressOverview => ({
  weightHistory: db.measurements.weighIns(memberId),
  personalRecords: db.workoutSets.heaviest(memberId).map(({ exerciseId, weightKg, reps }) => ({
    exerciseId,
    exerciseName: exerciseById.get(exerciseId)!.name,
    bestWeightKg: weightKg!,
    reps,
  })),
  goal: weightGoal(db, memberId),
});
