import type { Recommendation } from '../../../api/training/recommendations';
import type { WorkoutSession } from '../../../api/training/workoutSessions';
import { adviceOf, recentWorkouts, signedChange, weightTrend } from './reviewFacts';

test('of a history, the first three that were completed count', () => {
  const history = ['abandoned', 'completed', 'in_progress', 'completed', 'completed', 'completed'].map(
    (status, id) => ({ id: String(id), status }) as WorkoutSession,
  );
  expect(recentWorkouts(history).map(({ id }) => id)).toEqual(['1', '3', '4']);
});

test.each([
  [[72.4, 71.9], 71.9, '-0.5'],
  [[71.9, 72.4], 72.4, '+0.5'],
  [[80, 72, 72], 72, '0'],
  [[72], 72, undefined],
])('weights of %j', (weights, kg, change) => {
  const trend = weightTrend(weights.map((weightKg) => ({ loggedAt: '', weightKg })));
  expect(trend?.kg).toBe(kg);
  expect(trend?.change === null ? undefined : signedChange(trend!.change!)).toBe(change);
});

test.each([
  ['no_change', null, 'Continue Current Plan'],
  ['switch_program', 'Endurance', 'Switch to Endurance'],
  ['switch_program', null, 'Switch to a new program'],
])('%s to %s', (kind, suggestedProgramName, advice) =>
  expect(adviceOf({ kind, suggestedProgramName } as Recommendation)).toBe(advice),
);
