import { resolveUnits } from '../../../lib/measures/measures';
import { unitsSummary } from './units';

test.each([
  [undefined, undefined, 'unitsMetric'],
  [undefined, 'imperial', 'unitsImperial'],
  [{ water: 'ml' }, 'imperial', 'unitsCustom'],
  [{ height: 'ft' }, 'metric', 'unitsCustom'],
] as const)('%j with the system %s are called %s', (preferences, system, summary) => {
  const units = resolveUnits(preferences, system);
  expect(unitsSummary(units)).toBe(`ui.more.settingsHub.${summary}`);
});
