import { type DisplayUnits, formatFeetInches, measuresIn, resolveUnits } from './measures';

const METRIC = { weight: 'kg', height: 'cm', distance: 'km', temperature: 'C', water: 'ml' };
const IMPERIAL = { weight: 'lb', height: 'ft', distance: 'mi', temperature: 'F', water: 'oz' };
const metric = measuresIn(resolveUnits({}, 'metric'));
const imperial = measuresIn(resolveUnits({}, 'imperial'));

test.each([
  ['nobody signed in', undefined, undefined, undefined, METRIC],
  ['an imperial profile', null, 'imperial', undefined, IMPERIAL],
  ['the switch off, whatever the profile says', {}, 'imperial', false, METRIC],
  ['one preference against the switch', { weight: 'kg' }, 'metric', true, { ...IMPERIAL, weight: 'kg' }],
] as const)('%s', (_, preferences, system, imperialSwitch, units) =>
  expect(resolveUnits(preferences, system, imperialSwitch)).toEqual(units),
);

test('lengths follow the height, and only both units together count as imperial', () => {
  const mixed = measuresIn(resolveUnits({ weight: 'kg', height: 'ft' }, 'imperial'));
  expect(mixed).toMatchObject({ isImperial: false, lenUnit: 'in', wtUnit: 'kg', distanceUnit: 'mi' });
  expect(imperial.isImperial).toBe(true);
});

test.each([
  ['weightText', 80, '80 kg', '176.4 lb'],
  ['weightText', 72.5, '72.5 kg', '159.8 lb'],
  ['heightText', 175, '175 cm', `5'9"`],
  ['heightText', 152.4, '152 cm', `5'0"`],
  ['distanceText', 5000, '5.00 km', '3.11 mi'],
  ['distanceText', 0, '0.00 km', '0.00 mi'],
  ['temperatureText', 36.6, '37°C', '98°F'],
  ['temperatureText', -0.4, '0°C', '31°F'],
  ['waterText', 250, '250 ml', '8 oz'],
  ['len', 90, 90, 35.4],
] as const)('%s of %d', (name, value, inMetric, inImperial) => {
  expect(metric[name](value)).toBe(inMetric);
  expect(imperial[name](value)).toBe(inImperial);
});

test('a height just under six feet is six feet, not five and twelve inches', () => {
  expect([181, 182, 182.88].map(formatFeetInches)).toEqual([`5'11"`, `6'0"`, `6'0"`]);
});

test('what is typed in any unit is shown again as typed', () => {
  const units: DisplayUnits[] = [resolveUnits({}, 'metric'), resolveUnits({}, 'imperial')];
  for (const { toCm, toKg, len, wt } of units.map(measuresIn)) {
    for (let tenths = 1; tenths <= 7000; tenths += 1) {
      const typed = tenths / 10;
      if (len(toCm(typed)) !== typed || wt(toKg(typed)) !== typed) throw new Error(`${typed} drifts`);
    }
  }
});
