import type { Exercise } from '../../api/training/exercises';
import { searchExercises } from './searchExercises';

const exercise = (name: string, equipment: string) =>
  ({ id: name, name, muscleGroup: 'Back', equipment }) as Exercise;
const CATALOGUE = [
  exercise('Row', 'Dumbbells'),
  exercise('Pull-up', 'Bodyweight'),
  ...Array.from({ length: 50 }, (_, index) => exercise(`Cable ${index}`, 'Cable')),
];

const ALL = { also: ['muscleGroup', 'equipment'], most: 40 } as const;

test.each([
  [' DUMB ', [], ['Row']],
  ['dumb', ['Row'], []],
  ['dumbell', [], ['Row']],
  ['pull ups', [], ['Pull-up']],
  ['pullup', [], ['Pull-up']],
  ['s', [], ['Row']],
  ['back dumbbell row', [], ['Row']],
])('the search for "%s" without %j', (search, excluded, names) => {
  expect(
    searchExercises(CATALOGUE, search, { ...ALL, excludeIds: excluded }).map(({ name }) => name),
  ).toEqual(names);
});

test('the first forty will do', () => expect(searchExercises(CATALOGUE, 'back', ALL)).toHaveLength(40));
