import type { Recipe } from '../../../api/nutrition/recipes';
import type { Exercise } from '../../../api/training/exercises';
import { keyValueStore } from '../../../platform/keyValueStore';
import { findInApp } from './findInApp';
import { RECENT_SEARCHES_KEY, readRecentSearches, withSearch } from './recentSearches';

const exercises = [
  { id: 'e1', name: 'Pull-Up', muscleGroup: 'Back', equipment: 'Bodyweight' },
  { id: 'e2', name: 'Band Pull-Apart', muscleGroup: 'Shoulders', equipment: 'Band' },
  ...Array.from({ length: 9 }, (_, index) => ({
    id: `b${index}`,
    name: `Press ${index}`,
    muscleGroup: 'Chest',
    equipment: 'Barbell',
  })),
] as Exercise[];
const recipes = [
  { id: 'r1', name: 'Kanda poha', mealType: 'breakfast', tags: ['indian', 'vegan'] },
  { id: 'r2', name: 'Bandh gobi' },
] as Recipe[];

test.each([
  ['PULL UP', [], ['e1'], []],
  ['Pull-ups. ', [], ['e1'], []],
  ['. ', [], [], []],
  ['band', [], ['e2'], ['r2']],
  ['barbell', [], ['b0', 'b1', 'b2', 'b3', 'b4', 'b5'], []],
  ['vegan', [], [], ['r1']],
  ['vegan breakfast', [], [], ['r1']],
  ['गोभी', [], [], ['r2']],
  ['quvera', ['fat-loss-reset', 'muscle-strength', 'active-50', 'womens-wellness'], [], []],
  ['nothing', [], [], []],
])('"%s" is found within any field, in small groups', (search, programs, foundExercises, foundRecipes) => {
  const found = findInApp(search, { exercises, recipes });
  expect(found.programs.map(({ key }) => key)).toEqual(programs);
  expect(found.exercises.map(({ id }) => id)).toEqual(foundExercises);
  expect(found.recipes.map(({ id }) => id)).toEqual(foundRecipes);
});

test.each([
  [['a1', 'yoga', 'b1'], ' Yoga ', ['Yoga', 'a1', 'b1']],
  [['a1'], ' x ', ['a1']],
  [
    ['1a', '2a', '3a', '4a', '5a', '6a', '7a', '8a'],
    'new',
    ['new', '1a', '2a', '3a', '4a', '5a', '6a', '7a'],
  ],
])('%j and "%s" are remembered as %j', (recent, search, expected) => {
  expect(withSearch(recent, search)).toEqual(expected);
});

test.each([
  [null, []],
  ['{"a":1}', []],
  ['nonsense', []],
  ['["yoga",3,"dal"]', ['yoga', 'dal']],
])('stored searches %s are read as %j', async (stored, expected) => {
  await (stored === null
    ? keyValueStore.remove(RECENT_SEARCHES_KEY)
    : keyValueStore.set(RECENT_SEARCHES_KEY, stored));
  expect(await readRecentSearches()).toEqual(expected);
});
