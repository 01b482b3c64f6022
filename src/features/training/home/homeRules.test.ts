import type { Program, ProgramWorkout } from '../../../api/training/programs';
import type { WorkoutDetail } from '../../../api/training/workouts';
import { quickStartCandidates, quickStarts } from './quickStarts';
import { workoutPhases } from './workoutPhases';

const program = (id: string, minutes: number[], rest: Partial<Program> = {}) =>
  ({
    id,
    type: 'strength',
    imageUrl: '/picture.webp',
    workouts: minutes.map(
      (durationMinutes, index) => ({ id: `${id}${index}`, durationMinutes }) as ProgramWorkout,
    ),
    ...rest,
  }) as Program;

test('quick starts are the shortest workouts of half an hour at most, six of them', () => {
  const starts = quickStarts([
    program('a', [45, 30, 30]),
    program('b', [31]),
    program('c', []),
    program('d', [10]),
    ...['e', 'f', 'g', 'h', 'i'].map((id) => program(id, [20])),
  ]);
  expect(starts.map(({ workout }) => workout.id)).toEqual(['d0', 'e0', 'f0', 'g0', 'h0', 'i0']);
  expect(quickStarts([program('a', [45, 30, 30])])[0]?.workout.id).toBe('a1');
});

test('programmes for food or without a picture lend no quick start', () => {
  const catalogue = [
    program('a', []),
    program('b', [], { type: 'nutrition' }),
    program('c', [], { imageUrl: '' }),
    program('d', [], { imageUrl: null }),
  ];
  expect(quickStartCandidates(catalogue).map(({ id }) => id)).toEqual(['a']);
});

test('phases stand in the order in which they are done, without empty ones', () => {
  const exercises = ['cooldown', 'main', 'stretch', 'main'].map((phase) => ({ phase }));
  expect(workoutPhases({ exercises } as unknown as WorkoutDetail)).toEqual([
    { phase: 'main', count: 2 },
    { phase: 'cooldown', count: 1 },
  ]);
});
