import assert from 'node:assert/strict';
import { test } from 'node:test';
import { addDays } from '../../../src/lib/dates/calendarDates';
import { tapeChanges, weightChanges } from './bodyChanges';
import { longestOutings } from './longestOutings';
import { nextTarget } from './recordBook';
import { calmestMonths, sleepStreaks } from './restMilestones';

const noonOf = (date: string) => `${date}T06:30:00.000Z`;
const dated = (index: number) => {
  const date = addDays('2026-03-01', index);
  return { date, at: noonOf(date) };
};

test('a weight is told of once it is a kilogram away from the one before', () => {
  const events = weightChanges(
    [70, 70.99, 69.5, 71, 70.01, 70].map((weightKg, index) => ({
      ...dated(index),
      weightKg,
      source: 'Scale',
    })),
    { weightText: (kg) => `${kg} kg` },
  );
  assert.deepEqual(
    events.map(({ title, detail, progression }) => [
      title,
      detail,
      progression?.previous?.value,
      progression?.percentChange,
    ]),
    [
      ['Weight: 71 kg', '1 kg more than on 1 March 2026.', undefined, 1.4],
      ['Weight: 70 kg', '1 kg less than on 4 March 2026.', 71, -1.4],
    ],
  );
});

test('each part of the body is compared with when it was last told of', () => {
  const events = tapeChanges([
    { ...dated(0), waistCm: 86, hipsCm: 100 },
    { ...dated(1), waistCm: 84.1, neckCm: 33 },
    { ...dated(2), waistCm: 84, hipsCm: 99 },
    { ...dated(3), waistCm: 82.5, hipsCm: 97.9, neckCm: 35 },
  ]);
  assert.deepEqual(
    events.map(({ title, detail }) => [title, detail]),
    [
      ['Waist: 84 cm', '2 cm less than on 1 March 2026.'],
      [
        '2 measurements have changed',
        'Neck 35 cm, 2 cm more than on 2 March 2026. Hips 97.9 cm, 2.1 cm less than on 1 March 2026.',
      ],
    ],
  );
});

test('runs and rides compete with their own kind, in the kilometres that are shown', () => {
  const outings = [
    ['run', 5000],
    ['ride', 20_000],
    ['run', 5004],
    ['run', 5230],
    ['ride', 19_000],
    ['run', 5230],
  ] as const;
  const events = longestOutings(
    outings.map(([kind, distanceMeters], index) => {
      const { date: startedOn, at: startedAt } = dated(index);
      return { id: String(index), kind, distanceMeters, startedOn, startedAt, source: 'tracked' };
    }),
  );
  assert.deepEqual(
    events.map(({ title, progression }) => [title, progression?.previous?.value, progression?.percentChange]),
    [['Longest run: 5.23 km', 5, 4.6]],
  );
});

test('a week of good nights counts once, until one is short or missing', () => {
  const nights = (hours: (number | null)[]) =>
    hours.flatMap((value, index) =>
      value === null ? [] : [{ date: dated(index).date, value, deviceName: null }],
    );
  const good = (count: number) => Array.from({ length: count }, () => 7);
  const cases: [hours: (number | null)[], dates: string[]][] = [
    [good(6), []],
    [good(20), ['2026-03-07']],
    [[...good(6), 6.9, ...good(7)], ['2026-03-14']],
    [[...good(6), null, ...good(7)], ['2026-03-14']],
    [
      [...good(7), 5, ...good(7)],
      ['2026-03-07', '2026-03-15'],
    ],
  ];
  for (const [hours, dates] of cases) {
    assert.deepEqual(
      sleepStreaks(nights(hours), noonOf).map(({ date }) => date),
      dates,
    );
  }
});

test('a month needs ten days, an end and the lowest heart rate of all before', () => {
  const month = (name: string, value: number, days = 10) =>
    Array.from({ length: days }, (_, index) => ({
      date: addDays(`${name}-05`, index),
      value,
      deviceName: 'Watch',
    }));
  const readings = [
    ...month('2025-11', 62),
    ...month('2025-12', 50, 9),
    ...month('2026-01', 61.6),
    ...month('2026-02', 60),
    ...month('2026-03', 55),
  ];
  assert.deepEqual(
    calmestMonths(readings, '2026-03-31', noonOf).map(({ title, date }) => [title, date]),
    [['Resting heart rate: 60 bpm', '2026-02-28']],
  );
});

test('the next weight is 5 % more, in half kilograms, and none where that is no step', () => {
  const cases: [now: number, next: number | null][] = [
    [2, null],
    [4.5, null],
    [5, 5.5],
    [20, 21],
    [42.5, 44.5],
    [100, 105],
  ];
  for (const [now, next] of cases) assert.equal(nextTarget(now), next, String(now));
});
