import type { AnswerHandler } from '../../asker';
import { say } from '../../say';
import { suitedFoods } from './suitedFoods';

export const cravings: AnswerHandler = (asker) => {
  const foods = suitedFoods(asker, { banana: 'fruit', curd: 'curd' });
  return say`It helps to eat enough at your meals, with protein and vegetables, so that you aren't hungry in between. Keep sweets out of sight, have ${foods} at hand, and enjoy a small portion now and then without regret. If food often gets out of your hands, please talk to a doctor.`;
};
