import { focusManager, type QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { later, startFakeServer, stopFakeServer } from '../../../../api/http/fakeServer';
import { createTestCache } from '../../../../api/http/testCache';
import { resetAppState, setAppPhase } from '../../../../platform/appState.fake';
import { resetClock, setNow } from '../../../../platform/clock.fake';
import {
  answerHealthRequest,
  healthConnect,
  resetHealthConnect,
  setHealthConnect,
} from '../../../../platform/healthConnect.fake';
import { keyValueStore, resetKeyValueStore } from '../../../../platform/keyValueStore.fake';
import { connectedMember, keepHealthConnectFor } from '../connectedMember';
import { autoSyncDue } from './autoSync';
import { connectHealthConnect, disconnectHealthConnect } from './connectionActions';
import { useHealthConnect } from './useHealthConnect';
import { useHealthConnectAutoSync } from './useHealthConnectAutoSync';

const NOW = '2026-12-10T17:00:00.000Z';
const DEVICE = { id: 'phone', provider: 'health_connect', name: 'Health Connect', lastSyncAt: NOW };
const CONSENT = { id: 'consent', provider: 'health_connect', status: 'connected', scopes: [] };

let cache: QueryClient;
let devices: object[];
let failing: string | null;
let sent: string[];

beforeEach(async () => {
  resetHealthConnect();
  resetKeyValueStore();
  resetAppState();
  setNow(NOW);
  cache = createTestCache();
  devices = [DEVICE];
  failing = null;
  sent = [];
  startFakeServer(({ line }) => {
    sent.push(line);
    if (line === failing) return [500];
    if (line === 'GET /devices') return [200, { items: devices }];
    if (line === 'GET /health-connections') return [200, { items: [CONSENT] }];
    return [200, DEVICE];
  });
  await keepHealthConnectFor('asha');
  answerHealthRequest(['Steps']);
});
afterEach(() => {
  stopFakeServer();
  resetClock();
  cache.clear();
});

const wrapper = ({ children }: { children: ReactNode }) => (
  <QueryClientProvider client={cache}>{children}</QueryClientProvider>
);

const useConnection = async () => {
  const { result } = renderHook(useHealthConnect, { wrapper });
  await waitFor(() => expect(result.current.checking).toBe(false));
  return result;
};
const uploads = () => sent.filter((line) => line.endsWith('/sync')).length;

test('connects, and disconnects only when the server has heard of it', async () => {
  const connection = await useConnection();
  await act(() => connection.current.connect.mutateAsync());
  await waitFor(() => expect(connection.current.connected).toBe(true));
  expect(sent).toContain('POST /health-connections');

  failing = 'DELETE /health-connections/consent';
  await act(() => expect(connection.current.disconnect.mutateAsync()).rejects.toThrow());
  expect(connection.current.connected).toBe(true);
  expect(await connectedMember.isSignedIn()).toBe(true);

  failing = null;
  await act(() => connection.current.disconnect.mutateAsync());
  await waitFor(() => expect(connection.current.connected).toBe(false));
  // The phone goes on allowing it until the app is closed, and the app looks again when it comes to the front.
  await act(async () => focusManager.onFocus());
  await waitFor(() => expect(cache.isFetching()).toBe(0));
  expect(connection.current.connected).toBe(false);
});

test('the phone is to take back what it allowed when the app is left, but not from a member who has connected again', async () => {
  healthConnect.revokeAll = jest.fn(async () => {});
  const leave = async () => {
    setAppPhase('background');
    await new Promise(setImmediate);
    setAppPhase('active');
  };
  await connectHealthConnect(cache);
  await disconnectHealthConnect(cache);
  // Whoever has allowed it may leave at once, while the phone still notes whose connection it is.
  const { connect } = connectedMember;
  jest.spyOn(connectedMember, 'connect').mockImplementationOnce((id) => leave().then(() => connect(id)));
  await connectHealthConnect(cache);
  await leave();
  expect(healthConnect.revokeAll).not.toHaveBeenCalled();

  await disconnectHealthConnect(cache);
  healthConnect.requestReading = async () => {
    await leave();
    throw new Error('Busy');
  };
  await expect(connectHealthConnect(cache)).rejects.toThrow('Busy');
  expect(healthConnect.revokeAll).not.toHaveBeenCalled();
  await leave();
  await leave();
  expect(healthConnect.revokeAll).toHaveBeenCalledTimes(1);
});

test('who disconnects before the server has the consent leaves none behind, and nothing is read', async () => {
  const consent = later<void>();
  const asked = later<void>();
  startFakeServer(async ({ line }) => {
    sent.push(line);
    if (line === 'POST /health-connections') {
      asked.give();
      await consent.promise;
    }
    if (line.startsWith('GET')) return [200, { items: [] }];
    return [200, CONSENT];
  });
  const connecting = connectHealthConnect(cache);
  await asked.promise;
  await disconnectHealthConnect(cache);
  consent.give();
  await expect(connecting).rejects.toThrow('no Health Connect permissions');
  expect(sent).toContain('DELETE /health-connections/consent');
  expect(uploads()).toBe(0);
});

test('who disconnects leaves another member connected on this phone', async () => {
  healthConnect.revokeAll = jest.fn(async () => {});
  await connectHealthConnect(cache);
  await keepHealthConnectFor('ravi');
  await disconnectHealthConnect(cache);
  expect(sent).toContain('DELETE /health-connections/consent');
  setAppPhase('background');
  await new Promise(setImmediate);
  expect(healthConnect.revokeAll).not.toHaveBeenCalled();
  await keepHealthConnectFor('asha');
  expect(await connectedMember.isSignedIn()).toBe(true);
});

test('whoever has disconnected on another phone and removes the device here has the phone take back what it allowed', async () => {
  healthConnect.revokeAll = jest.fn(async () => {});
  await connectHealthConnect(cache);
  // As a sync does that finds the consent revoked.
  await connectedMember.disconnect();
  await disconnectHealthConnect(cache);
  setAppPhase('background');
  await new Promise(setImmediate);
  expect(healthConnect.revokeAll).toHaveBeenCalledTimes(1);
});

test('when nothing is allowed, the server hears nothing', async () => {
  answerHealthRequest([]);
  const connection = await useConnection();
  await act(async () => {
    expect(await connection.current.connect.mutateAsync()).toEqual({ allowed: [], days: 0 });
  });
  expect(connection.current.connected).toBe(false);
  expect(sent.filter((line) => !line.startsWith('GET'))).toEqual([]);
});

test('what an action has changed is read anew after a failure too', async () => {
  const connection = await useConnection();
  cache.setQueryData(['readiness'], {});
  cache.setQueryData(['recovery', 'health'], {});
  setHealthConnect({ readError: 'Locked' });
  await act(() => expect(connection.current.connect.mutateAsync()).rejects.toThrow('Locked'));
  for (const key of [['readiness'], ['recovery', 'health']]) {
    expect(cache.getQueryState(key)?.isInvalidated).toBe(true);
  }
});

test.each([
  [null, true],
  [0, true],
  [Number.NaN, true],
  [1_000_000 - 899_999, false],
  [1_000_000 - 900_000, true],
  [1_060_000, true],
])('after an automatic sync at %p another is due: %p', (last, isDue) =>
  expect(autoSyncDue(last, 1_000_000)).toBe(isDue),
);

describe('by itself', () => {
  const comeBack = async () => {
    await act(async () => {
      setAppPhase('background');
      setAppPhase('active');
    });
    // Long enough for a run to reach the server.
    await act(() => new Promise((resolve) => setTimeout(resolve, 200)));
  };
  const connect = async () => {
    const connection = await useConnection();
    await act(() => connection.current.connect.mutateAsync());
    sent.length = 0;
  };

  test('syncs once in a quarter of an hour, however often the member comes back', async () => {
    await connect();
    const { rerender } = renderHook(useHealthConnectAutoSync, { wrapper, initialProps: false });
    await comeBack();
    expect(uploads()).toBe(0);
    rerender(true);
    await comeBack();
    await comeBack();
    expect(uploads()).toBe(1);
    setNow('2026-12-10T17:15:00.000Z');
    setHealthConnect({ readError: 'Locked' });
    await comeBack();
    await comeBack();
    expect(uploads()).toBe(2);
    rerender(false);
    setNow('2026-12-10T18:00:00.000Z');
    await comeBack();
    expect(uploads()).toBe(2);
  });

  test('syncs again after a run to which no answer ever came', async () => {
    await connect();
    const never = later<[number]>();
    startFakeServer(({ line }) => {
      sent.push(line);
      if (line.endsWith('/sync')) return never.promise;
      return [200, { items: line === 'GET /devices' ? devices : [] }];
    });
    renderHook(useHealthConnectAutoSync, { wrapper, initialProps: true });
    await comeBack();
    setNow('2026-12-10T17:14:00.000Z');
    await comeBack();
    expect(uploads()).toBe(1);
    setNow('2026-12-10T17:15:00.000Z');
    await comeBack();
    expect(uploads()).toBe(2);
    never.give([500]);
  });

  test.each<[string, () => unknown]>([
    ['has disconnected', () => connectedMember.disconnect()],
    ['is not the one who connected', () => keepHealthConnectFor('ravi')],
    [
      'has no such device any more',
      () => {
        devices = [];
      },
    ],
  ])('syncs nothing for a member who %s, and looks again the next time', async (_name, change) => {
    await connect();
    await change();
    renderHook(useHealthConnectAutoSync, { wrapper, initialProps: true });
    await comeBack();
    expect(sent.filter((line) => !line.startsWith('GET'))).toEqual([]);
    expect(await keyValueStore.get('quvera.healthConnect.lastAutoSync')).toBeNull();
  });
});
