import type { Answer } from '../../asker';
import { say } from '../../say';
import { suitedFoods } from './suitedFoods';

/** What can be said without a look at what was logged. */

export const cravings: Answer = (asker) => {
  const foods = suitedFoods(asker, { banana: 'fruit', curd: 'curd' });
  return say`It helps to eat enough at your meals, with protein and vegetables, so that you aren't hungry in between. Keep sweets out of sight, have ${foods} at hand, and enjoy a small portion now and then without regret. If food often gets out of your hands, please talk to a doctor.`;
};

export const fasting: Answer = () =>
  say`You don't need to fast to lose weight: what you eat in a whole day counts. If you fast for your faith, train lightly or rest, best after you have eaten, and drink enough when you may. Stop if you feel dizzy or weak. With diabetes, another illness or medicines, ask your doctor before you fast.`;

export const treats: Answer = () =>
  say`One meal changes nothing: enjoy it, log it, and go on as usual with the next one. Eat slowly, fill half of your plate with vegetables and protein, and don't skip meals to make up for it.`;

export const mealTimes: Answer = () =>
  say`When you eat matters less than how much in the whole day. Eat when you are hungry and it fits your day. A big meal right before you go to bed can make you sleep badly, so leave two hours or so.`;

export const alcohol: Answer = () =>
  say`Less is better, and none is best: alcohol makes you sleep and recover worse, and has many calories. Don't train after a drink. If you have some, eat with it, drink water in between, and go easy the day after.`;

export const diets: Answer = () =>
  say`No diet with a name beats another: what counts is how much you eat in a day, enough protein, and that you can live with it for years. Your targets here leave room for every food that you like. Before you leave out whole kinds of food, ask a doctor or a dietitian.`;
