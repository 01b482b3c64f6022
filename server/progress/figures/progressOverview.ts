import type { ProgressOverview } from '../../../src/api/progress/progress';
import { exerciseById } from '../../content/exerciseCatalogue';
import { weighIns } from '../../health/bodyWeight';
import type { Member } from '../../store/accounts';
import type { Db } from '../../store/database';
import { weightGoal } from './weightGoal';

export const progressOverview = (db: Db, member: Member, today: string): ProgressOverview => {
  const weighed = weighIns(db, member);
  return {
    weightHistory: weighed.map(({ at, weightKg }) => ({ loggedAt: at, weightKg })),
    personalRecords: db.workoutSets.heaviest(member.id).map(({ exerciseId, weightKg, reps }) => ({
      exerciseId,
      exerciseName: exerciseById.get(exerciseId)!.name,
      bestWeightKg: weightKg!,
      reps,
    })),
    goal: weightGoal(db, member, today, weighed),
  };
};
