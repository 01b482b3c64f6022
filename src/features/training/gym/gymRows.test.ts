import type { Exercise } from '../../../api/training/exercises';
import type { GymSwapSuggestion, GymTodayWorkout, GymWorkoutExercise } from '../../../api/training/gym';
import type { WorkoutDetail } from '../../../api/training/workouts';
import { gymRows, pendingSuggestion } from './gymRows';

const exercise = (id: string, equipment: string) => ({ id, name: id, equipment }) as Exercise;
const row = (id: string, changes: Partial<GymWorkoutExercise> = {}): GymWorkoutExercise => ({
  workoutExerciseId: id,
  name: `Planned ${id}`,
  phase: 'main',
  sets: 3,
  reps: 10,
  lastWeightKg: 40,
  equipment: 'Machine',
  gymUnavailable: true,
  ...changes,
});
const suggestion = (id: string): GymSwapSuggestion => ({
  workoutExerciseId: id,
  from: { id: `from-${id}`, name: `Planned ${id}` },
  to: exercise(`to-${id}`, 'Dumbbells'),
  toEquipmentLabel: 'Rack 2',
  unavailableEquipmentName: 'Leg Press',
  updatedAt: '2026-03-05T06:00:00Z',
  reason: '',
});
const today = {
  exercises: [row('a'), row('b'), row('c', { gymUnavailable: false, equipmentLabel: 'Bay 4' })],
  swapSuggestions: [suggestion('a'), suggestion('b')],
} as GymTodayWorkout;

test('the next suggestion moves up with any swap of its row, and the rows say where to go', () => {
  const shown = (swaps: Record<string, Exercise>) => [
    pendingSuggestion(today, swaps)?.workoutExerciseId,
    ...gymRows(today, swaps, undefined).map(({ name, equipment, tag, lastWeightKg }) =>
      [name, equipment, tag, lastWeightKg].join(', '),
    ),
  ];
  const c = 'Planned c, Bay 4, , 40';
  expect(shown({})).toEqual([
    'a',
    'Planned a, Machine, swap suggested, 40',
    'Planned b, Machine, swap suggested, 40',
    c,
  ]);
  const a = exercise('to-a', 'Dumbbells');
  expect(shown({ a })).toEqual(['b', 'to-a, Rack 2, swapped, ', 'Planned b, Machine, swap suggested, 40', c]);
  expect(shown({ a, b: exercise('own choice', 'Bands') })).toEqual([
    undefined,
    'to-a, Rack 2, swapped, ',
    'own choice, Bands, swapped, ',
    c,
  ]);
});

test("a row's own word of the coach counts before the plan's", () => {
  const planned = {
    exercises: [
      { id: 'a', coachNote: 'slowly' },
      { id: 'b', coachNote: 'light' },
    ],
  };
  const exercises = [row('a'), row('b', { coachNote: 'heavy' })];
  expect(
    gymRows({ exercises, swapSuggestions: [] }, {}, planned as WorkoutDetail).map(({ coach }) => coach.note),
  ).toEqual(['slowly', 'heavy']);
});
