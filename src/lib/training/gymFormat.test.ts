import { fmtGymRange } from './gymFormat';

test.each([
  ['06:00', '22:00', false, '6:00 AM – 10:00 PM'],
  ['00:00', '23:30:00', false, '12:00 AM – 11:30 PM'],
  ['12:00', '13:05', false, '12:00 PM – 1:05 PM'],
  ['06:00', null, false, 'Closed'],
  ['06:00', '22:00', true, 'Closed'],
])('%s to %s, closed %s: %s', (opensAt, closesAt, closed, text) =>
  expect(fmtGymRange(opensAt, closesAt, closed)).toBe(text),
);
