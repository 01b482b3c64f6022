import type { Macros } from '../../src/api/nutrition/mealLogs';
import type { NutritionTargets } from '../../src/api/nutrition/nutritionTargets';
import { fullNameOf } from '../content/professionalList';
import { dailyTargets } from '../health/dailyTargets';
import type { Db } from '../store/database';
import { traineeOf } from '../training/workout/trainee';

/** For members of whom too little is known; the app shows them the same energy. */
export const GENERAL: Macros = { calories: 2000, proteinG: 80, carbsG: 275, fatG: 65 };

/** What the member should eat in a day: by their coach's word, else worked out; null where too little is known. */
export const targetsOf = (db: Db, memberId: string, today: string): NutritionTargets | null => {
  const coached = db.coachTargets.find({ memberId });
  if (coached) {
    const { memberId: _, professionalId, ...targets } = coached;
    const coach = { fullName: fullNameOf(professionalId) };
    return { ...targets, setByCoach: true, coach, isDefault: false };
  }
  const targets = dailyTargets(traineeOf(db, memberId, today));
  return targets ? { ...targets, note: null, setByCoach: false, coach: null, isDefault: false } : null;
};

/** What a meal plan is made for. */
export const targetsOfMeals = (db: Db, memberId: string, today: string): Macros =>
  targetsOf(db, memberId, today) ?? GENERAL;
