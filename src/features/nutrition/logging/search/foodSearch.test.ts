import type { Recipe } from '../../../../api/nutrition/recipes';
import { matchingFoods, savedFor, searchKey } from './foodSearch';

const food = (name: string, calories = 100) => ({
  id: name,
  name,
  calories,
  proteinG: 4,
  carbsG: 10,
  fatG: 2,
});

test('finds a part of a name in three lists, each in its order and with its own limit', () => {
  const recipes = Array.from({ length: 10 }, (_, index) => food(`Dal ${index}`) as unknown as Recipe);
  const found = matchingFoods(searchKey(' DAL '), {
    saved: [food('Moong dal'), food('Idli'), food('dal fry')],
    recent: [food('Moong dal')],
    recipes,
  });
  expect(found.saved.map(({ name }) => name)).toEqual(['Moong dal', 'dal fry']);
  expect(found.recent).toHaveLength(1);
  expect(found.recipes).toEqual(recipes.slice(0, 8));
  expect(
    matchingFoods('daal mung', { saved: [food('Moong dal')], recent: [], recipes: [] }).saved,
  ).toHaveLength(1);
});

test('a food is saved under its name and calories, however the name is written', () => {
  const saved = [food('Idli', 58), food('idli', 116)];
  expect(savedFor(food('IDLI', 116), saved)).toBe(saved[1]);
  expect(savedFor(food('Idli', 59), saved)).toBeUndefined();
});
