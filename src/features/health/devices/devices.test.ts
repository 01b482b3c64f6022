import { QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react-native';
import { createElement, type ReactNode } from 'react';
import type { DataStream, DeviceSyncStatus } from '../../../api/health/deviceSync';
import { startFakeServer, stopFakeServer } from '../../../api/http/fakeServer';
import { createTestCache } from '../../../api/http/testCache';
import { translate } from '../../../i18n/translate';
import { resetClock, setNow } from '../../../platform/clock.fake';
import { buildSample, EMPTY_FORM, hasSkippedValues, type ImportForm } from './dashboard/buildSample';
import { formatStream, streamSub } from './dashboard/streamTexts';
import { lastSyncOf, syncHealthShare } from './dashboard/syncHealth';
import { visibleCatalogue } from './pairing/deviceCatalogue';
import { useDevicePermissions, withPermissions } from './useDevicePermissions';

beforeEach(() => setNow('2026-12-10T17:00:00.000Z'));
afterEach(resetClock);

const RANGE_STEPS = 'Steps should be a whole number up to 200,000.';
const ONE_VALUE = 'Enter at least one value to import.';

test.each<[Partial<ImportForm>, object | string]>([
  [
    { sleepHours: ' 7,5 ', steps: '8000' },
    { sleepHours: 7.5, steps: 8000 },
  ],
  [
    { restingHr: '20', spo2: '1e2' },
    { restingHr: 20, spo2: 100 },
  ],
  [{}, ONE_VALUE],
  [{ batteryPct: '80' }, ONE_VALUE],
  // As the app writes them.
  [
    { steps: '1,25,000', activeCalories: '1,080' },
    { steps: 125_000, activeCalories: 1080 },
  ],
  [{ steps: '2,00,001' }, RANGE_STEPS],
  [{ steps: 'many', restingHr: '60' }, RANGE_STEPS],
  // The server keeps no such figure.
  [{ steps: '10', hrvMs: '0' }, 'HRV should be 1-400 ms.'],
  [{ steps: '7.5' }, RANGE_STEPS],
  [{ steps: '7.5', restingHr: '300' }, 'Resting HR should be 20-220 bpm.'],
  [{ steps: '10', batteryPct: '101' }, 'Battery should be 0-100%.'],
  [{ steps: '10', sleepHours: '0x7' }, 'Sleep should be 0-24 hours.'],
])('%j typed in gives %j', (typed, expected) => {
  const built = buildSample({ ...EMPTY_FORM, ...typed }, translate);
  if (typeof expected === 'string') expect(built).toEqual({ error: expected });
  else expect(built).toEqual({ sample: { date: '2026-12-10', ...expected }, batteryPct: undefined });
});

test('tells what the device may not supply', () => {
  const sample = { date: '2026-12-10', steps: 10, restingHr: 60 };
  expect(hasSkippedValues(sample, ['steps'])).toBe(true);
  expect(hasSkippedValues(sample, ['heart_rate', 'steps'])).toBe(false);
});

const stream = (
  key: DataStream['key'],
  value: number | null,
  more: Partial<DataStream> = {},
): DataStream => ({
  key,
  value,
  label: '',
  date: '2026-12-10',
  stale: false,
  source: 'device',
  deviceName: 'My band',
  ...more,
});

test.each<[DataStream, string, string]>([
  [stream('steps', 8432), '8,432 today', 'My band · today'],
  [stream('steps', 8432, { date: '2026-12-09T23:00:00.000Z' }), '8,432', 'My band · Dec 9'],
  [stream('heart_rate', 56, { date: '2026-12-09' }), '56 bpm', 'My band · resting · Dec 9'],
  [stream('sleep', 6.02, { source: 'manual' }), '6h 01m', 'Manual entry · today'],
  [stream('sleep', 7.999, { deviceName: null }), '8h 00m', 'Device · today'],
  [stream('weight', null, { date: null }), '—', 'No data yet'],
])('%j reads "%s"', (one, value, sub) => {
  expect([formatStream(one, translate), streamSub(one, translate)]).toEqual([value, sub]);
});

test('the share of devices that synced within a day', () => {
  const device = (lastSyncAt: string | null, status: 'success' | 'error' = 'success') =>
    ({ device: { lastSyncAt }, latestRun: lastSyncAt && { status } }) as DeviceSyncStatus;
  const now = new Date('2026-12-10T17:00:00.000Z');
  const fresh = device('2026-12-10T16:00:00.000Z');
  const old = device('2026-12-09T16:59:00.000Z');
  expect(syncHealthShare([], now)).toBe(0);
  expect(syncHealthShare([old, fresh, fresh], now)).toBe(67);
  expect(syncHealthShare([device('2026-12-10T16:00:00.000Z', 'error'), device(null)], now)).toBe(0);
  expect(lastSyncOf([old, fresh, device(null)])).toBe('2026-12-10T16:00:00.000Z');
});

test.each<[category: string | null, search: string, found: string[]]>([
  [null, ' SAMSUNG ', ['Samsung Galaxy Watch']],
  [null, 'watch samsung', ['Samsung Galaxy Watch']],
  [null, 'health app', ['Smart Scale']],
  ['scale', 'oura', []],
  ['band', '', ['Mi Band 8', 'Noise ColorFit', 'boAt Wave']],
])('in %s, "%s" finds %j', (category, search, found) => {
  const names = visibleCatalogue(category, search, translate).flatMap(({ devices }) => devices);
  expect(names.map(({ name }) => name)).toEqual(found);
});

test('a permission given again stands at the end', () => {
  expect(withPermissions(['steps', 'sleep'], ['steps', 'workouts'], true)).toEqual([
    'steps',
    'sleep',
    'workouts',
  ]);
  expect(withPermissions(['steps', 'sleep', 'steps'], ['steps'], false)).toEqual(['sleep']);
});

test('a switch shares nothing again that another phone has switched off since', async () => {
  const requests = startFakeServer(() => [200, { items: [{ id: 'watch', permissions: ['sleep'] }] }]);
  const client = createTestCache();
  const wrapper = ({ children }: { children: ReactNode }) =>
    createElement(QueryClientProvider, { client }, children);
  const { result } = renderHook(useDevicePermissions, { wrapper });
  await act(() => result.current.mutateAsync({ deviceIds: ['watch'], permissions: ['steps'], isOn: true }));
  stopFakeServer();
  expect(requests.at(-1)).toMatchObject({
    line: 'PATCH /devices/watch',
    body: { permissions: ['sleep', 'steps'] },
  });
});
