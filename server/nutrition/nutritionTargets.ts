import type { NutritionTargets } from '../../src/api/nutrition/nutritionTargets';
import { area } from '../frame/area';
import { notFound } from '../frame/failures';
import { isGrowing, traineeOf } from '../training/workout/trainee';
import { GENERAL, targetsOf } from './targets';

export const nutritionTargets = area('/nutrition/targets', ({ get, member, today, db }) => {
  get('/', (): NutritionTargets => {
    const { id } = member();
    const date = today(member());
    const targets = targetsOf(db, id, date);
    if (targets) return targets;
    // What the app shows without an answer holds more protein than is good for a small body.
    if (isGrowing(traineeOf(db, id, date))) {
      return { ...GENERAL, note: null, setByCoach: false, coach: null, isDefault: true };
    }
    throw notFound('We know too little about you to work out your targets.');
  });
});
