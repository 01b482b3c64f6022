import { formatKm } from '../../lib/measures/measures';
import { formatDuration, formatPace, formatRate, formatSpeed, kindLabel } from './activityFormat';
import { locationShareMessage } from './locationShare';

test.each([
  [formatDuration(59.9), '0:59'],
  [formatDuration(754.4), '12:34'],
  [formatDuration(3599), '59:59'],
  [formatDuration(3600), '1:00:00'],
  [formatDuration(36_065), '10:01:05'],
  [formatDuration(-5), '0:00'],
  [formatKm(1234.5), '1.23 km'],
  [formatKm(5000, 'mi'), '3.11 mi'],
  [formatPace(null), '-'],
  [formatPace(59.6), '1:00 /km'],
  [formatPace(330, 'mi'), '8:51 /mi'],
  [formatSpeed(0), '0.0 km/h'],
  [formatSpeed(25, 'mi'), '15.5 mph'],
  [formatRate({ kind: 'run', avgPaceSecPerKm: 299.5, avgSpeedKmh: 12 }), '5:00 /km'],
  [formatRate({ kind: 'ride', avgPaceSecPerKm: 120 }), '-'],
])('%s is written as %s', (text, expected) => expect(text).toBe(expected));

test('a shared place says what the member does and links to a map', () => {
  expect(locationShareMessage(kindLabel('run'), 12.9715987, 77.5945627, '7:05 am')).toBe(
    "I'm out on a run. Here's where I was at 7:05 am: https://maps.example/?q=12.97160,77.59456 (this link doesn't update as I move)",
  );
});
