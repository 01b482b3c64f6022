import type { BodyCompositionReport } from '../../../api/progress/progress';
import { measuresIn, resolveUnits } from '../../../lib/measures/measures';
import { lastUpdated, metricsOf, missingInputs } from './compositionFacts';

const imperial = measuresIn(resolveUnits({}, 'imperial'));
const NOTHING: BodyCompositionReport = { latest: {}, heightCm: null, trend: [], scale: null };
const at = '2026-03-01T06:00:00Z';

test('nothing measured says what each figure needs, and where that is entered', () => {
  expect(metricsOf(NOTHING.latest, imperial).map(({ value, detail }) => [value, detail])).toEqual([
    [null, 'Not logged yet'],
    [null, 'Needs weight and body fat'],
    [null, 'Needs weight and height'],
    [null, 'Needs waist and hips'],
  ]);
  expect(missingInputs(NOTHING).map(({ label }) => label.split('.').at(-1))).toEqual([
    'weight',
    'bodyFatPercent',
    'heightInProfile',
    'waistAndHips',
  ]);
  expect(lastUpdated(NOTHING.latest)).toBeNull();
});

test('figures come with their source, and the newest dates the page', () => {
  const latest: BodyCompositionReport['latest'] = {
    weightKg: { value: 80, at: '2026-03-04T06:00:00Z' },
    bodyFatPercent: { value: 25.4, at, source: 'device' },
    leanMassKg: { value: 60, at },
    bmi: { value: 24.1, at, band: 'A little above' },
    waistToHip: { value: 0.8523, at, band: null },
  };
  expect(metricsOf(latest, imperial).map(({ value, detail }) => [value, detail])).toEqual([
    ['25.4%', 'From your smart scale'],
    ['132.3 lb', 'Weight × (1 − body fat %)'],
    ['24.1', 'A little above · not a diagnosis'],
    ['0.85', 'Set gender in your profile for a range'],
  ]);
  expect(missingInputs({ ...NOTHING, latest, heightCm: 180 })).toEqual([]);
  expect(lastUpdated(latest)).toBe('2026-03-04T06:00:00Z');
});
