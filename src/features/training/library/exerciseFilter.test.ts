import type { Exercise } from '../../../api/training/exercises';
import { ALL, type ExerciseFilter, filterChoices, filterExercises } from './exerciseFilter';

const CATALOGUE = [
  ['Squat', 'Quads', 'Barbell'],
  ['Goblet squat', 'Quads', 'Dumbbell'],
  ['Curl', 'Biceps', 'Dumbbell'],
  ['Squat hold', 'core', 'Bodyweight'],
].map(([name, muscleGroup, equipment]) => ({ id: name, name, muscleGroup, equipment }) as Exercise);

test.each<[Partial<ExerciseFilter>, string[]]>([
  [{}, ['Squat', 'Goblet squat', 'Curl', 'Squat hold']],
  [{ search: '  SQUAT ' }, ['Squat', 'Goblet squat', 'Squat hold']],
  [{ search: 'quads' }, []],
  [{ muscleGroup: 'Quads', equipment: 'Dumbbell' }, ['Goblet squat']],
  [{ search: 'squat', muscleGroup: 'Gone' }, []],
])('%j shows %j', (filter, names) => {
  const shown = filterExercises(CATALOGUE, { search: '', muscleGroup: ALL, equipment: ALL, ...filter });
  expect(shown.map(({ name }) => name)).toEqual(names);
});

test('there is one choice for each value, capitals first', () => {
  expect(filterChoices(CATALOGUE, 'muscleGroup')).toEqual(['All', 'Biceps', 'Quads', 'core']);
});
