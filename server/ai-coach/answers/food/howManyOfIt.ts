import { isBread, isRice } from '../../../content/foodList';
import { eaterOf } from '../../../nutrition/diet';
import { itemOf } from '../../../nutrition/estimate/estimate';
import { firstUnitOf } from '../../../nutrition/estimate/portions';
import { targetsOf } from '../../../nutrition/targets';
import type { AnswerHandler } from '../../asker';
import { fact, joinSayings, say } from '../../say';
import { foodsIn, namedFood, notTolerated } from './namedFood';
import { portionInWords } from './sources';
import { suitedFoods } from './suitedFoods';
import { verdictOn } from './verdict';

/** Of a day's calories: what roti or rice has in one of the main meals. */
const GRAIN_IN_A_MEAL = 0.14;
/** Of most grown-ups, where nothing is known. */
const USUAL_CALORIES = 1900;
/** Of what is small and light, more would fit: but then there is no room for what has protein. */
const MOST = 3;
const ALSO_GRAIN = ['idli', 'plainDosa', 'uttapam'];

/** Of what isn't the grain of a meal. */
const usualPortion: AnswerHandler = (asker) => {
  const [food, ...others] = foodsIn(asker);
  const item = food && !others.length && itemOf(food.named, {}, eaterOf(asker.db, asker.member().id));
  if (!item) return undefined;
  const portion = fact('portion_for_you', 'A usual portion', portionInWords(item));
  const { name, calories } = item;
  return (
    notTolerated(asker) ??
    joinSayings(
      say`A usual portion is ${portion}, with ${fact('food_calories', `Calories: ${name}`, `${calories} kcal`)}.`,
      verdictOn(asker, [food.named.food], [item]),
    )
  );
};

/** "Two rotis or three?" */
export const howManyOfIt: AnswerHandler = (asker) => {
  const { db, member, today } = asker;
  const named = foodsIn(asker).find(
    ({ named: { food } }) => isBread(food.id) || isRice(food.id) || ALSO_GRAIN.includes(food.id),
  )?.named;
  const one = named && itemOf(named, { amount: 1, unit: firstUnitOf(named.food) }, eaterOf(db, member().id));
  if (!one) return usualPortion(asker) ?? namedFood(asker);
  const { calories = USUAL_CALORIES } = targetsOf(db, member().id, today(member())) ?? {};
  const fitting = Math.round((calories * GRAIN_IN_A_MEAL) / one.calories);
  const count = Math.min(MOST, Math.max(1, fitting));
  const amount = one.unit === 'roti' ? count : `${portionInWords({ ...one, amount: count })} of`;
  const portion = fact('portion_for_you', 'What fits in a meal', `${amount} ${one.name.toLowerCase()}`);
  return (
    notTolerated(asker) ??
    say`About ${portion} in a meal fit your day, at ${fact('food_calories', `Calories: one ${one.name}`, `${one.calories} kcal`)} each. Fill the rest of your plate with vegetables and ${suitedFoods(asker, { dalTadka: 'dal', curd: 'curd', tofu: 'tofu' })}; after hard training take one more.`
  );
};
