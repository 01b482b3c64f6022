import type { Measurement } from '../../../api/progress/measurements';
import { defaultComparePair } from './comparePair';
import { fieldChange, hasLengths, partHistory, pickArms, pickThighs, rowMean } from './measurementChanges';
import { changeArrow, measureDate, measureDateInYear, signed, trimLen } from './measurementTexts';

const DAY = 24;
const START = Date.UTC(2026, 0, 1, 6);

/** An entry so many hours after the first, which is also its id. */
const entry = (hours: number, values: Partial<Measurement> = {}): Measurement => ({
  id: String(hours),
  loggedAt: new Date(START + hours * 3_600_000).toISOString(),
  ...values,
});

const PARTS = ['waistCm', 'hipsCm', 'chestCm', 'neckCm', 'calfLeftCm'] as const;
const withParts = (hours: number, count: number) =>
  entry(hours, Object.fromEntries(PARTS.slice(0, count).map((field) => [field, 80])));

test.each<[string, [hours: number, parts: number][], string | undefined]>([
  [
    'nothing but a weigh-in beside one entry',
    [
      [0, 0],
      [DAY, 4],
    ],
    undefined,
  ],
  [
    'ten days are too few where there is an older one',
    [
      [0, 3],
      [20 * DAY, 5],
      [30 * DAY, 4],
    ],
    '0–720',
  ],
  [
    'the last one that is old enough',
    [
      [0, 3],
      [40 * DAY, 3],
      [70 * DAY, 3],
    ],
    '960–1680',
  ],
  [
    '25 days are a month',
    [
      [0, 3],
      [5 * DAY, 3],
      [30 * DAY, 3],
    ],
    '120–720',
  ],
  [
    'an hour less is not',
    [
      [0, 3],
      [5 * DAY + 1, 3],
      [30 * DAY, 3],
    ],
    '0–720',
  ],
  [
    'a newer one with two parts says less',
    [
      [0, 3],
      [40 * DAY, 3],
      [70 * DAY, 2],
    ],
    '0–960',
  ],
  [
    'few parts are better than none',
    [
      [0, 3],
      [5 * DAY, 1],
      [10 * DAY, 1],
    ],
    '0–240',
  ],
])('to compare: %s', (_, entries, pair) => {
  // As the server sends them.
  const chosen = defaultComparePair(entries.map(([hours, parts]) => withParts(hours, parts)).reverse());
  expect(chosen ? `${chosen.from.id}–${chosen.to.id}` : undefined).toBe(pair);
});

test('a change goes from the last value but one to the last, whatever else was logged since', () => {
  const entries = [
    entry(90),
    entry(60, { waistCm: 81.3 }),
    entry(0, { waistCm: 84 }),
    entry(30, { waistCm: 82.2 }),
  ];
  const change = fieldChange(entries, ({ waistCm }) => waistCm);
  expect([change.first?.value, change.previous?.value, change.latest?.value, change.delta]).toEqual([
    84, 82.2, 81.3, -0.9,
  ]);
  expect(fieldChange(entries.slice(0, 2), ({ waistCm }) => waistCm)).toMatchObject({
    previous: null,
    delta: null,
  });
  expect(partHistory(entries, 'waist').map(({ at }) => at)).toEqual(
    [0, 30, 60].map((hours) => entry(hours).loggedAt),
  );
});

test('a scale and a tape have entries of their own', () => {
  const scale = entry(0, { weightKg: 70, bodyFatPercent: 22, waistCm: null });
  expect([scale, entry(0, { weightKg: 70, armsCm: 30 })].map(hasLengths)).toEqual([false, true]);
});

test('both sides count by what was measured of them, and an older figure only without either', () => {
  expect(pickArms(entry(0, { bicepLeftCm: 35, armsCm: 40 }))).toBe(35);
  expect(pickArms(entry(0, { bicepRightCm: null, armsCm: 40 }))).toBe(40);
  expect(pickThighs(entry(0, { thighLeftCm: 55, thighRightCm: 56, thighsCm: 50 }))).toBe(55.5);
  expect(rowMean(entry(0, { weightKg: 70 }), ['calfLeft', 'calfRight'])).toBeNull();
});

test.each([
  [null, null],
  [-0.05, '—'],
  [0.05, '↑0.1'],
  [2, '↑2.0'],
  [-1.26, '↓1.3'],
])('a change of %p reads %p', (change, text) => expect(changeArrow(change)).toBe(text));

test('figures and days are as short as they can be', () => {
  expect([99.96, 82.46].map(trimLen)).toEqual(['100', '82.5']);
  expect([1.5, -0.8, 0, 0.04].map(signed)).toEqual(['+1.5', '-0.8', '0.0', '+0.0']);
  // Still the evening before where the phone is.
  const night = '2024-03-06T03:00:00.000Z';
  expect((['dm', 'day', 'dayComma'] as const).map((style) => measureDate(night, style))).toEqual([
    '5 Mar',
    'Tue 5 Mar',
    'Tue, 5 Mar',
  ]);
  expect(measureDateInYear(night, 'day')).toBe('Tue 5 Mar 2024');
  expect(measureDateInYear(new Date(), 'day')).not.toMatch(/\d{4}/);
});
