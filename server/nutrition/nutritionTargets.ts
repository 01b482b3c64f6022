import type { NutritionTargets } from '../../src/api/nutrition/nutritionTargets';
import { area } from '../frame/area';
import { mayUseHealth, sinceWithdrawn } from '../health/healthConsent';
import { GENERAL, targetsOf } from './targets';

/** The figures of the meal plan: what the app shows without an answer holds more protein than is good for a small body. */
const UNKNOWN: NutritionTargets = { ...GENERAL, note: null, setByCoach: false, coach: null, isDefault: true };

export const nutritionTargets = area('/nutrition/targets', ({ get, member, today, db }) => {
  get('/', (): NutritionTargets => {
    const { id } = member();
    const targets = targetsOf(db, id, today(member()));
    if (targets) return targets;
    return mayUseHealth(db, id) ? UNKNOWN : { ...UNKNOWN, note: sinceWithdrawn('these targets are general') };
  });
});
