import type { Measurement } from '../../../../api/progress/measurements';
import { measuresIn, resolveUnits } from '../../../../lib/measures/measures';
import { canStandOn, comparedPair } from './comparedPair';
import { comparedRows } from './compareRows';

const metric = measuresIn(resolveUnits({}, 'metric'));
const imperial = measuresIn(resolveUnits({}, 'imperial'));

const on = (day: string, values: Partial<Measurement> = { waistCm: 80 }): Measurement => ({
  id: day,
  loggedAt: `2026-${day}T06:00:00.000Z`,
  ...values,
});

/* biome-ignore format: read it as a table */
test.each<[string, Partial<Measurement>, Partial<Measurement>, string[]]>([
  // before and after
  ['both sides',     { bicepLeftCm: 35, bicepRightCm: 36 }, { bicepLeftCm: 35.5, bicepRightCm: 36.1 }, ['35 / 36', '35.5 / 36.1', '↑0.3']],
  ['one side alone', { bicepLeftCm: 35.2 },                 { bicepLeftCm: 36, bicepRightCm: 35.5 },   ['35.2 / —', '36 / 35.5', '↑0.8']],
  ['other sides',    { bicepLeftCm: 35.2 },                 { bicepRightCm: 36 },                      ['35.2 / —', '— / 36']],
  ['only later',     {},                                    { waistCm: 80 },                           ['—', '80']],
  ['as it was',      { waistCm: 80 },                       { waistCm: 80.04 },                        ['80', '80', '—']],
])('two entries: %s', (_, from, to, [before, after, change = null]) => {
  const pair = { from: on('05-01', from), to: on('05-29', to) };
  expect(comparedRows(pair, 'front', metric)).toEqual([
    { label: expect.any(String), from: before, to: after, change },
  ]);
  expect(comparedRows(pair, 'back', metric)).toEqual([]);
});

test('a change is the difference of the two lengths beside it, in inches too', () => {
  // 0.7 cm by themselves would be 0.3.
  const pair = { from: on('05-01', { hipsCm: 81.9 }), to: on('05-29', { hipsCm: 81.2 }) };
  expect(comparedRows(pair, 'back', imperial)[0]).toMatchObject({ from: '32.2', to: '32', change: '↓0.2' });
});

test('a date that is chosen stays until it is gone, and the first is always the older one', () => {
  const entries = ['01-10', '03-01', '03-20', '04-20'].map((day) => on(day));
  const idsOf = (chosen: Parameters<typeof comparedPair>[1]) => {
    const pair = comparedPair(entries, chosen);
    return [pair?.from.id, pair?.to.id];
  };
  expect(idsOf({})).toEqual(['03-20', '04-20']);
  expect(idsOf({ from: '01-10', to: 'gone' })).toEqual(['01-10', '04-20']);
  expect(idsOf({ from: '04-20' })).toEqual(['03-20', '04-20']);
  const pair = { from: entries[1]!, to: entries[2]! };
  expect(entries.map((entry) => canStandOn('from', entry, pair))).toEqual([true, true, false, false]);
  expect(entries.map((entry) => canStandOn('to', entry, pair))).toEqual([false, false, true, true]);
});
