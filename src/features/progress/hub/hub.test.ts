import type { Measurement } from '../../../api/progress/measurements';
import { measuresIn, resolveUnits } from '../../../lib/measures/measures';
import { goalParagraph, progressHeadline } from './goalTexts';
import { tapeTiles } from './tapeTiles';

const metric = measuresIn(resolveUnits({}, 'metric'));
const imperial = measuresIn(resolveUnits({}, 'imperial'));

test.each([
  [-5, 'Started'],
  [9, 'Started'],
  [10, 'Momentum'],
  [50, 'Halfway'],
  [90, 'Almost'],
  [100, 'Reached'],
  [120, 'Reached'],
])('%i%% of the way: headline%s', (percent, headline) =>
  expect(progressHeadline(percent)).toBe(`ui.more.progressOverview.headline${headline}`),
);

test.each([
  [80, 76.6, 6.6, metric, '80.0 kg → 76.6 kg: 3.4 kg down since you started. 6.6 kg to your 70.0 kg goal.'],
  [80, 80, 10, metric, '80.0 kg → 80.0 kg: 0.0 kg down since you started. 10.0 kg to your 70.0 kg goal.'],
  [
    68,
    70,
    0,
    imperial,
    '149.9 lb → 154.3 lb: 4.4 lb up since you started. You have reached your goal weight.',
  ],
])('from %d to %d with %d to go', (startWeightKg, currentWeightKg, remainingKg, units, text) => {
  const goal = { startedAt: '', percent: 50, targetWeightKg: 70 };
  expect(goalParagraph({ ...goal, startWeightKg, currentWeightKg, remainingKg }, units)).toBe(text);
});

test('each part that was measured has its latest length and its change', () => {
  const entries: Measurement[] = [
    { id: '3', loggedAt: '2026-03-03T06:00:00Z', chestCm: 88, waistCm: 81.9, bicepLeftCm: 30 },
    { id: '2', loggedAt: '2026-03-02T06:00:00Z', waistCm: 82, weightKg: 70 },
    { id: '1', loggedAt: '2026-03-01T06:00:00Z', chestCm: 90 },
  ];
  const lines = (units: typeof metric) =>
    tapeTiles(entries, units).map(({ length, change }) => [length, change]);
  expect(lines(metric)).toEqual([
    ['88', '↓ 2cm'],
    ['81.9', '↓ 0.1cm'],
    ['30', 'First log'],
  ]);
  expect(lines(imperial)).toEqual([
    ['34.6', '↓ 0.8in'],
    ['32.2', 'No change'],
    ['11.8', 'First log'],
  ]);
  expect(tapeTiles([], metric)).toEqual([]);
});
