import { resolveUnits } from '../../../lib/measures/measures';
import { systemOf, unitsSummary } from './units';

test.each([
  [undefined, undefined, 'unitsMetric', 'metric'],
  [undefined, 'imperial', 'unitsImperial', 'imperial'],
  [{ water: 'ml' }, 'imperial', 'unitsCustom', 'imperial'],
  [{ height: 'ft' }, 'metric', 'unitsCustom', 'metric'],
] as const)('%j with the system %s are called %s and kept as %s', (preferences, system, summary, kept) => {
  const units = resolveUnits(preferences, system);
  expect(unitsSummary(units)).toBe(`ui.more.settingsHub.${summary}`);
  expect(systemOf(units)).toBe(kept);
});
