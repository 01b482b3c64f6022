import type { FoodEstimateItem } from '../../../api/nutrition/foodEstimates';
import { mealNutrients } from '../nutrients/nutrientMaths';
import { eatenFoods, mealOf, renamedReview, reviewedFoods, shownItem, withFood } from './reviewedFoods';

const egg: FoodEstimateItem = {
  name: 'Egg',
  amount: 1,
  unit: 'piece',
  grams: 50,
  calories: 77,
  proteinG: 6,
  carbsG: 1,
  fatG: 5,
};
const [food] = reviewedFoods([egg]) as [ReturnType<typeof reviewedFoods>[number]];

test('a portion is scaled from the food as estimated, however often it changes', () => {
  const inGrams = { ...food, portion: { amount: 10, unit: 'g' } };
  expect(shownItem(inGrams)).toMatchObject({ grams: 10, calories: 15 });
  expect(shownItem({ ...inGrams, portion: { amount: 2, unit: 'piece' } })).toMatchObject({
    grams: 100,
    calories: 154,
  });
  expect(shownItem({ ...inGrams, portion: { amount: 1, unit: 'piece' } })).toBe(egg);
});

test('a new name keeps the chosen portion; a fresh estimate brings its own', () => {
  const two = { ...food, portion: { amount: 2, unit: 'piece' } };
  expect(shownItem(renamedReview(two, 'Duck egg'))).toMatchObject({ name: 'Duck egg', calories: 154 });
  const fresh = { ...egg, amount: 2, grams: 140, calories: 260 };
  expect(shownItem(renamedReview(two, 'Duck egg', fresh))).toEqual({ ...fresh, name: 'Duck egg' });
});

test('an added food gets a key of its own, also after another was taken out', () => {
  const three = withFood(withFood([food], egg), egg);
  expect(withFood(three.slice(1), egg).map(({ key }) => key)).toEqual([1, 2, 3]);
});

test('a meal is logged within what the server takes', () => {
  const many = reviewedFoods(Array.from({ length: 25 }, () => ({ ...egg, calories: 900, fatG: 90 })));
  const eaten = eatenFoods(many.map((each, index) => (index ? each : { ...each, choice: 'removed' })));
  const meal = mealOf(eaten, mealNutrients(eaten));
  expect(meal).toMatchObject({ calories: 10_000, proteinG: 144, fatG: 1000 });
  expect(meal.items).toHaveLength(20);
  expect(meal.name).toHaveLength(118);
});
