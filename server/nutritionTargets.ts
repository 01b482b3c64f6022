import type { NutritionTargets } from '../src/api/nutritionTargets';
import { area } from './frame/area';
import { notFound } from './frame/failures';
import { dailyTargets } from './health/dailyTargets';
import { traineeOf } from './training/trainee';

export const nutritionTargets = area('/nutrition/targets', ({ get, member, today, db }) => {
  get('/', (): NutritionTargets => {
    const memberId = member().id;
    const coached = db.coachTargets.find({ memberId });
    if (coached) {
      const { memberId: _, fullName, ...targets } = coached;
      return { ...targets, setByCoach: true, coach: { fullName }, isDefault: false };
    }
    const answers = db.assessments.find({ memberId });
    const targets =
      answers &&
      dailyTargets({
        ...traineeOf(db, memberId, today(member())),
        heightCm: answers.heightCm,
        weightKg: db.measurements.latestWeight(memberId)?.weightKg ?? answers.weightKg,
        targetWeightKg: answers.targetWeightKg,
      });
    if (!targets) throw notFound('We know too little about you to work out your targets.');
    return { ...targets, note: null, setByCoach: false, coach: null, isDefault: false };
  });
});
