import { translate } from '../../../i18n/translate';
import type { RoutePoint } from '../../../lib/activity/polyline';
import { type FinishForm, finishedActivity } from './finishedActivity';
import type { RecordingState } from './recording';

const NOW = new Date('2026-05-04T02:00:00.000Z');
const STATE: RecordingState = {
  phase: 'finishing',
  mode: 'gps',
  isLocationRefused: false,
  isLocationApproximate: false,
  isWaiting: false,
  isLocked: false,
  startedAt: Date.parse('2026-05-04T01:00:00.000Z'),
  bankedMs: 10_000,
  elapsedMs: 10_000,
  isSignalLost: false,
  readout: { distanceM: 10, elevationGainM: 0, points: 2, searching: false, accuracy: 5 },
  splits: [],
};
const ROUTE: RoutePoint[] = [
  [12, 77],
  [12.0001, 77],
];

const finish = (state: Partial<RecordingState>, form: Partial<FinishForm> = {}) =>
  finishedActivity(
    { kind: 'run', current: () => ({ ...STATE, ...state }), route: () => ROUTE },
    { distanceText: '', notes: '', unit: 'km', ...form },
    translate,
    NOW,
  );

test('ten metres and ten seconds are enough', () => {
  expect(finish({}, { notes: '  ' }).activity).toEqual({
    kind: 'run',
    startedAt: '2026-05-04T01:00:00.000Z',
    durationSeconds: 10,
    distanceMeters: 10,
    elevationGainM: 0,
    routePolyline: expect.stringMatching(/./),
    source: 'tracked',
  });
  const short = { ...STATE.readout, distanceM: 9.9 };
  for (const state of [{ readout: short }, { bankedMs: 9999 }]) {
    expect(finish(state).error).toMatch(/^Not enough tracked distance or time/);
  }
});

test.each([
  ['5,2', 'km', 5200],
  [' 5.2 km, roughly', 'km', 5200],
  ['5.2', 'mi', 8369],
  ['0.01', 'km', 10],
  ['1000', 'km', 1_000_000],
  ['621', 'mi', 999_403],
  ['0.005', 'km', 'Enter the distance in km (0.01 to 1000).'],
  ['1000.1', 'km', 'Enter the distance in km (0.01 to 1000).'],
  ['622', 'mi', 'Enter the distance in mi (0.01 to 620).'],
  ['', 'km', 'Enter the distance in km (0.01 to 1000).'],
  ['about 5', 'km', 'Enter the distance in km (0.01 to 1000).'],
] as const)('"%s" typed in %s gives %s', (distanceText, unit, expected) => {
  const { activity, error } = finish({ mode: 'manual' }, { distanceText, unit });
  expect(activity?.distanceMeters ?? error).toBe(expected);
});

test('a typed distance needs ten seconds, and brings neither climb nor route', () => {
  const typed = { distanceText: '3', notes: ' Easy ' };
  expect(finish({ mode: 'manual', bankedMs: 9400 }, typed).error).toMatch(/^The timer must run/);
  expect(finish({ mode: 'manual', bankedMs: 9500 }, typed).activity).toEqual({
    kind: 'run',
    startedAt: '2026-05-04T01:00:00.000Z',
    durationSeconds: 10,
    distanceMeters: 3000,
    source: 'manual',
    notes: 'Easy',
  });
});
