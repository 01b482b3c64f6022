import { resolveUnits } from '../../../lib/measures/measures';
import { unitsSummary, unnamedUnits } from './units';

test.each([
  [undefined, undefined, 'unitsMetric'],
  [undefined, 'imperial', 'unitsImperial'],
  [{ water: 'ml' }, 'imperial', 'unitsCustom'],
  [{ height: 'ft' }, 'metric', 'unitsCustom'],
] as const)('%j with the system %s are called %s', (preferences, system, summary) => {
  const units = resolveUnits(preferences, system);
  expect(unitsSummary(units)).toBe(`ui.more.settingsHub.${summary}`);
});

test('only what the profile leaves open is sent with the first choice', () => {
  const named = { weight: 'kg', height: 'ft' } as const;
  const open = { distance: 'km', temperature: 'C', water: 'ml' };
  expect(unnamedUnits(named, resolveUnits(named, 'metric'))).toEqual(open);
});
