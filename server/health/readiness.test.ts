import assert from 'node:assert/strict';
import { test } from 'node:test';
import { type DayReadings, readinessOf } from './readiness';

const usualHeart = (restingHeartRate: number, days: number): DayReadings[] =>
  Array.from({ length: days }, () => ({ restingHeartRate }));

test('the score is the mean of what is known, held against the earlier days', () => {
  const rested = { sleepHours: 8, energyLevel: 4, soreness: 2 };
  const cases: [string, DayReadings, DayReadings[], number, string][] = [
    ['a good night', rested, [], 83, 'ready'],
    ['a heart as always', { ...rested, restingHeartRate: 60 }, usualHeart(60, 5), 81, 'ready'],
    ['a heart a tenth faster', { ...rested, restingHeartRate: 66 }, usualHeart(60, 5), 69, 'moderate'],
    ['too few days to know the heart', { ...rested, restingHeartRate: 66 }, usualHeart(60, 2), 81, 'ready'],
    ['the worst of nights', { sleepHours: 2, energyLevel: 1, soreness: 5 }, [], 0, 'rest'],
  ];
  for (const [name, day, earlier, score, band] of cases) {
    const found = readinessOf(day, earlier);
    assert.deepEqual([found.score, found.band], [score, band], name);
  }
});

test('two readings are no score, but the member learns what is missing', () => {
  const { score, band, reason, metrics } = readinessOf({ sleepHours: 7, soreness: 2 }, []);
  assert.deepEqual([score, band, metrics?.sleepHours], [null, null, 7]);
  assert.match(reason ?? '', /at least three.*today has sleep and soreness\./);
});
