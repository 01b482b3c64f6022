import type { Measurement } from '../../../../api/progress/measurements';
import { translate } from '../../../../i18n/translate';
import { measuresIn, resolveUnits } from '../../../../lib/measures/measures';
import { MAP_SPOTS } from '../figure/mapSpots';
import { partChanges, topChanges } from './partChanges';
import { partChartShapes } from './partChartShapes';
import { partFacts } from './partFacts';

const metric = measuresIn(resolveUnits({}, 'metric'));
const imperial = measuresIn(resolveUnits({}, 'imperial'));

/** An entry of a day in May. */
const on = (day: number, values: Partial<Measurement>): Measurement => ({
  id: String(day),
  loggedAt: `2026-05-${String(day).padStart(2, '0')}T06:00:00.000Z`,
  ...values,
});

const MAY = [
  on(1, { waistCm: 90, neckCm: 36 }),
  on(2, { waistCm: 84, hipsCm: 100, chestCm: 95, calfLeftCm: 36, calfRightCm: 36.2, bicepLeftCm: 30 }),
  on(30, { waistCm: 82.7, hipsCm: 98.4, chestCm: 95, calfLeftCm: 36.7, bicepLeftCm: 30.8, thighLeftCm: 58 }),
  on(31, { weightKg: 70, calfRightCm: 35.5 }),
];

test('changes count from one entry on, as the difference of what is shown', () => {
  const changes = partChanges(MAY, MAY[1], metric);
  expect(changes).toMatchObject({
    waist: { latest: { value: 82.7 }, change: -1.3, isNew: false },
    // Measured again after the entry that is compared.
    calfRight: { change: -0.7 },
    thighLeft: { change: null, isNew: true },
    neck: { change: null, isNew: false },
    chest: { change: 0 },
  });
  expect(changes.upperBack).toBeUndefined();
  // From 14.2 to 14.4 inches; 0.7 cm by themselves would be 0.3.
  expect(partChanges(MAY, MAY[1], imperial).calfLeft?.change).toBe(0.2);

  const inWords = (view: 'front' | 'back') =>
    topChanges(MAP_SPOTS[view], changes, metric, translate).replaceAll('\u00a0', ' ');
  expect(inWords('front')).toBe('Hips ↓1.6 cm · waist ↓1.3 cm · biceps L ↑0.8 cm');
  expect(inWords('back')).toBe('Hips ↓1.6 cm · calf L ↑0.7 cm · calf R ↓0.7 cm');
});

test.each([
  ['the entry that the page compares with', MAY[1], 84],
  ['the value before, where that entry is newer', MAY[3], 84],
  ['the value before, where that entry lacks the part', on(3, { hipsCm: 99 }), 84],
  ['another entry than the value before', MAY[0], 90],
])('a part is compared with %s', (_, since, reference) => {
  expect(partFacts(MAY, 'waist', { since, units: metric }).reference?.value).toBe(reference);
});

test('a single value has nothing to be compared with, and eight are drawn at most', () => {
  const entries = Array.from({ length: 12 }, (_, index) => on(index + 1, { neckCm: 36 + index / 10 }));
  expect(partFacts(entries.slice(0, 1), 'neck', { since: undefined, units: metric })).toMatchObject({
    reference: undefined,
    change: null,
  });
  const { points, weeks, newestFirst } = partFacts(entries, 'neck', { since: undefined, units: metric });
  expect([points.length, weeks, newestFirst.length, newestFirst[0]?.value]).toEqual([8, 1, 12, 37.1]);
});

const points = (...values: [day: number, value: number][]) =>
  values.map(([day, value]) => ({ value, at: on(day, {}).loggedAt }));
const ROOM = { width: 290, letters: 10 };

test.each([
  ['one unit apart', points([1, 80.2], [9, 80.6], [20, 81]), [82, 80.5, 79]],
  ['further apart', points([1, 80.2], [20, 82.4]), [83, 81.5, 80]],
  ['all the same', points([1, 80], [20, 80]), [81, 80, 79]],
])('the lines of a chart go around its values: %s', (_, values, lines) => {
  expect(partChartShapes(values, ROOM).lines.map(({ value }) => value)).toEqual(lines);
});

test.each([
  ['halfway', points([1, 80], [8, 80], [16, 80], [30, 80]), undefined, ['1 May', '16 May', '30 May']],
  ['what is compared with', points([1, 80], [10, 80], [16, 80], [30, 80]), 10, ['1 May', '10 May', '30 May']],
  ['not the first twice', points([1, 80], [16, 80], [30, 80]), 1, ['1 May', '16 May', '30 May']],
  ['none on the first', points([1, 80], [3, 80], [30, 80]), undefined, ['1 May', '30 May']],
  ['none on the last', points([1, 80], [28, 80], [30, 80]), undefined, ['1 May', '30 May']],
  ['none of two', points([1, 80], [30, 80]), undefined, ['1 May', '30 May']],
])('the date in the middle: %s', (_, values, markedDay, dates) => {
  const markAt = markedDay && on(markedDay, {}).loggedAt;
  const shapes = partChartShapes(values, { ...ROOM, markAt: markAt || undefined });
  expect(shapes.dates.map(({ text }) => text)).toEqual(dates);
});
