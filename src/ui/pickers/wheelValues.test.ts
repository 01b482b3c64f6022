import { dateRows, isAfternoon, stepDate, stepTime, timeRows, withHalfDay } from './wheelValues';

test.each([
  ['2024-01-31', 'month', 1, '2024-02-29'],
  ['2024-02-29', 'year', 1, '2025-02-28'],
  ['2024-12-15', 'month', 1, '2025-01-15'],
  ['2025-01-15', 'month', -1, '2024-12-15'],
  ['2023-04-30', 'day', 1, '2023-04-01'],
  ['2023-04-01', 'day', -1, '2023-04-30'],
  ['2100-02-28', 'day', 1, '2100-02-01'],
] as const)('%s, %s by %i, is %s', (date, part, direction, expected) => {
  expect(stepDate(date, part, direction)).toBe(expected);
});

test.each([
  ['00:00', 'hour', -1, '11:00'],
  ['00:00', 'hour', 1, '01:00'],
  ['11:30', 'hour', 1, '00:30'],
  ['12:00', 'hour', -1, '23:00'],
  ['23:55', 'hour', 1, '12:55'],
  ['23:55', 'minute', 1, '23:00'],
  ['13:07', 'minute', -1, '13:02'],
  ['13:02', 'minute', -1, '13:57'],
] as const)('%s, %s by %i, is %s', (time, part, direction, expected) => {
  expect(stepTime(time, part, direction)).toBe(expected);
});

test.each([
  ['00:00', true, '12:00'],
  ['12:00', false, '00:00'],
  ['23:05', true, '23:05'],
])('%s in the afternoon: %s is %s', (time, afternoon, expected) => {
  expect(withHalfDay(time, afternoon)).toBe(expected);
  expect(isAfternoon(expected)).toBe(afternoon);
});

test('the wheels show neighbours that start over at the ends', () => {
  expect(dateRows('2023-04-30', String)).toEqual({
    day: { previous: '29', current: '30', next: '01' },
    month: { previous: '3', current: '4', next: '5' },
    year: { previous: '2022', current: '2023', next: '2024' },
  });
  expect(dateRows('2023-12-01', String).month).toEqual({ previous: '11', current: '12', next: '1' });
  expect(timeRows('00:00')).toEqual({
    hour: { previous: '11', current: '12', next: '01' },
    minute: { previous: '55', current: '00', next: '05' },
  });
  expect(timeRows('13:07')).toEqual({
    hour: { previous: '12', current: '01', next: '02' },
    minute: { previous: '02', current: '07', next: '12' },
  });
});
