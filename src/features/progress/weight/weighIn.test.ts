import { measuresIn, resolveUnits } from '../../../lib/measures/measures';
import { toStoredKg } from '../../../lib/measures/weight';
import { changeSince, readWeighIn } from './weighIn';

const metric = measuresIn(resolveUnits({}, 'metric'));
const imperial = measuresIn(resolveUnits({}, 'imperial'));

test.each([
  ['72,5', metric, 72.5],
  [' 72.04 ', metric, 72.04],
  ['7.2.5', metric, null],
  ['', metric, null],
  ['20', metric, 20],
  ['19.9', metric, null],
  ['300', metric, 300],
  ['300.1', metric, null],
  ['150', imperial, 68.04],
  ['44.1', imperial, 20],
  ['44.0', imperial, null],
  // As the error names it.
  ['661.4', imperial, 300],
  ['661.5', imperial, null],
])('%j is read as %s', (text, units, kg) => {
  const read = readWeighIn(text, units);
  expect(read && toStoredKg(read)).toBe(kg);
});

test.each([
  [72.04, metric, 'Same as your last weigh-in'],
  [71.5, metric, '↓ 0.5 kg since your last weigh-in'],
  [72.5, imperial, '↑ 1.1 lb since your last weigh-in'],
  // 158.8 lb after 158.7: rounded to kilograms first, both would be the same.
  [imperial.toKg(158.8), imperial, '↑ 0.1 lb since your last weigh-in'],
])('%d kg after 72', (kg, units, text) => expect(changeSince(kg, 72, units)).toBe(text));
