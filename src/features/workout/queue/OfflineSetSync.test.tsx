import { useQuery } from '@tanstack/react-query';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { queryClient } from '../../../api/cache/queryClient';
import { later, startFakeServer, stopFakeServer } from '../../../api/http/fakeServer';
import { workoutSessionQuery } from '../../../api/training/workoutSessions';
import { useAuth } from '../../../auth/AuthProvider';
import { setAppPhase } from '../../../platform/appState.fake';
import { keyValueStore } from '../../../platform/keyValueStore.fake';
import { resetNetwork, setOnline } from '../../../platform/network.fake';
import { onPhone } from '../../../ui/onPhone';
import { createFakeSetServer } from './fakeSetServer';
import { OfflineSetSync } from './OfflineSetSync';
import { OfflineSyncNotice } from './OfflineSyncNotice';
import type { RejectedSetNotice } from './offlineSetQueue';
import { flushOfflineSets, saveSet } from './offlineSets';
import { isPendingRow } from './queuedSession';
import { distantRefusalReason, refusalReason } from './syncNotice';
import { useOfflineSets, useQueuedSession } from './useOfflineSets';

jest.mock('../../../auth/AuthProvider', () => ({ useAuth: jest.fn() }));

const server = createFakeSetServer();
let answerToSet: () => Promise<[number, unknown?]>;
/** Every list of rows that was drawn, one after the other. */
let drawn: string[] = [];

const SetTable = () => {
  const session = useQuery(workoutSessionQuery('monday')).data;
  const shown = useQueuedSession(session, useOfflineSets('monday'));
  const rows = shown?.setLogs.map((row) => `${row.setNumber}${isPendingRow(row) ? ' waits' : ''}`).join();
  if (rows !== undefined && rows !== drawn.at(-1)) drawn.push(rows);
  return null;
};

const openWorkout = async () => {
  jest.mocked(useAuth).mockReturnValue({ user: { id: 'asha' } } as ReturnType<typeof useAuth>);
  startFakeServer(async ({ line }) => {
    if (line.endsWith('/sets')) return answerToSet();
    // Slow enough for React to draw what there is before the answer.
    await new Promise((resolve) => setTimeout(resolve, 50));
    return [200, line.endsWith('/monday') ? server.read('monday') : {}];
  });
  drawn = [];
  render(
    onPhone(
      <>
        <OfflineSetSync />
        <OfflineSyncNotice sessionId="monday" />
        <SetTable />
      </>,
      queryClient,
    ),
  );
  await waitFor(() => expect(drawn).toHaveLength(1));
};
afterEach(async () => {
  await act(() => flushOfflineSets());
  await waitFor(() => expect(queryClient.isFetching()).toBe(0));
  resetNetwork();
  stopFakeServer();
  queryClient.clear();
});

test('a logged set never leaves the table while the server’s row takes its place', async () => {
  await openWorkout();
  const answer = later<[number, unknown?]>();
  answerToSet = () => answer.promise;
  const input = { exerciseId: 'squat', setNumber: 1, reps: 8 };
  // Within act() React would draw only the outcome.
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });
  const saving = saveSet('monday', input);
  await waitFor(() => expect(drawn).toEqual(['', '1']));
  answer.give([201, server.add('monday', input)]);
  await saving;
  await flushOfflineSets('monday');
  await waitFor(() => expect(queryClient.isFetching()).toBe(0));
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });
  expect(drawn).toEqual(['', '1']);
  expect(screen.toJSON()).toBeNull();
});

test('the member is told of sets that wait and of those that were refused', async () => {
  await openWorkout();
  answerToSet = async () => [409];
  act(() => setOnline(false));
  screen.getByText("You're offline");
  await act(() => saveSet('monday', { exerciseId: 'squat', setNumber: 2, reps: 8 }));
  expect(drawn.at(-1)).toBe('1,2 waits');
  screen.getByText('1 set waiting to sync');

  await act(async () => {
    setOnline(true);
    await flushOfflineSets();
  });
  screen.getByText(/^1 set saved on this phone .* that workout was already finished or discarded\.$/);
  screen.getByText(/^1 set from this phone .* this workout was already finished or discarded\.$/);
  fireEvent.press(screen.getByLabelText('Dismiss'));
  expect(screen.queryByLabelText('Dismiss')).toBeNull();
  expect(drawn.at(-1)).toBe('1');
});

test('sets are said to be saved on the phone only once it has room for them', async () => {
  await openWorkout();
  answerToSet = async () => [503];
  const storing = jest.spyOn(keyValueStore, 'set').mockRejectedValue(new Error('The disk is full'));
  await act(() => saveSet('monday', { exerciseId: 'squat', setNumber: 3, reps: 8 }));
  await screen.findByText(/lost if you leave this screen or close the app\.$/);
  // Only the server can keep them then.
  screen.getByText('Sync now');
  storing.mockRestore();
  act(() => setAppPhase('active'));
  await screen.findByText(/^Saved on this phone/);
});

test.each([
  [['closed', 'closed'], 'reasonClosed', 'reasonClosed'],
  [['not_found'], 'reasonNotFound', 'reasonRefused'],
  [['not_found', 'closed'], 'reasonRefused', 'reasonRefused'],
] as const)('%j', (reasons, here, elsewhere) => {
  const notices = reasons.map((reason) => ({ reason }) as RejectedSetNotice);
  expect(refusalReason(notices)).toBe(`ui.components.offlineSyncNotice.${here}`);
  expect(distantRefusalReason(notices)).toBe(`ui.components.offlineSetSync.${elsewhere}`);
});
