import type { MeasurementField } from '../../../../api/progress/measurements';
import { measuresIn, resolveUnits } from '../../../../lib/measures/measures';
import { readEntry, shownText, steppedValue, type TypedValues, typedValue, valueAgain } from './typedValues';

const metric = measuresIn(resolveUnits({}, 'metric'));
const imperial = measuresIn(resolveUnits({}, 'imperial'));

/* biome-ignore format: read it as a table */
test.each<[MeasurementField, string, 'metric' | 'imperial', string, number]>([
  // typed in                              in the other unit, and saved
  ['neckCm',         '38',    'metric',   '15',    38],
  ['waistCm',        '82,5',  'metric',   '32.5',  82.5],
  ['waistCm',        '32.25', 'imperial', '81.9',  81.9],
  ['weightKg',       '72',    'metric',   '158.7', 72],
  ['weightKg',       '180',   'imperial', '81.6',  81.65],
  ['bodyFatPercent', '32.5',  'metric',   '32.5',  32.5],
])('%s of %s, %s: another unit changes neither the value nor the text to come back to', (
  field, text, system, elsewhere, saved,
) => {
  const [here, there] = system === 'metric' ? [metric, imperial] : [imperial, metric];
  const values = { [field]: typedValue(field, text, here) };
  expect(shownText(field, values, there)).toBe(elsewhere);
  expect(shownText(field, values, here)).toBe(text);
  expect(readEntry(values, metric)).toEqual({ entry: { [field]: saved } });
});

test('the same as last time is the same, also in a unit that rounds it', () => {
  const waistCm = valueAgain('waistCm', { value: 81.9, at: '' }, imperial);
  expect(waistCm.text).toBe('32.2');
  expect(readEntry({ waistCm }, metric)).toEqual({ entry: { waistCm: 81.9 } });
});

test.each([
  ['nothing to begin with', '', null, metric, '0.5', '0.5'],
  ['nothing to begin with, in inches', '', null, imperial, '0.25', '0.25'],
  ['a last value', '', 82, metric, '81.5', '82.5'],
  ['what is typed', '82.3', 70, metric, '82.0', '83.0'],
  ['what is typed, in inches', '32.2', null, imperial, '32.00', '32.50'],
] as const)('steps go to the next mark from %s', (_, text, last, units, less, more) => {
  const from = {
    values: { waistCm: typedValue('waistCm', text, units) },
    latest: last && { value: last, at: '' },
    units,
  };
  expect([steppedValue('waistCm', -1, from).text, steppedValue('waistCm', 1, from).text]).toEqual([
    less,
    more,
  ]);
});

test.each(['.', '0', '-3', 'about 80'])('"%s" is no length, and the first such field is named', (text) => {
  const values: TypedValues = {
    weightKg: typedValue('weightKg', 'x', metric),
    calfLeftCm: typedValue('calfLeftCm', text, metric),
    hipsCm: typedValue('hipsCm', ' ', metric),
    neckCm: typedValue('neckCm', '38', metric),
  };
  expect(readEntry(values, metric)).toMatchObject({ faulty: { field: 'calfLeftCm' } });
});

test('what nobody can measure names its limits in the unit that the member reads', () => {
  const read = (field: MeasurementField, text: string) =>
    readEntry({ [field]: typedValue(field, text, imperial) }, imperial);
  const limits = { min: 0.4, max: 118.1, unit: 'in' };
  expect(read('waistCm', '340')).toMatchObject({ faulty: { field: 'waistCm' }, limits });
  expect([read('waistCm', '118.1'), read('weightKg', '661.4')]).toEqual([
    { entry: { waistCm: 300 } },
    { entry: { weightKg: 300 } },
  ]);
});
