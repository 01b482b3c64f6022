import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, fireEvent, type RenderResult, render, screen, waitFor } from '@testing-library/react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { type SentRequest, startFakeServer, stopFakeServer } from '../../../api/http/fakeServer';
import type { SetLog } from '../../../api/training/workoutSessions';
import { type WorkoutSettings, workoutSettingsQuery } from '../../../api/training/workoutSettings';
import { answerDialog, resetDialogs } from '../../../platform/dialogs.fake';
import { resetNetwork, setOnline } from '../../../platform/network.fake';
import { ToastProvider } from '../../../ui/dialogs/ToastProvider';
import { setValues } from '../queue/setValues';
import { SetEditSheet } from './SetEditSheet';

const SET: SetLog = {
  id: 'set-1',
  loggedAt: '2026-05-04T12:00:00Z',
  ...setValues({ exerciseId: 'squat', setNumber: 1, reps: 8, weightKg: 60 }),
};

let requests: SentRequest[];
let answerRemoval: [number, unknown?];
let onClose: jest.Mock;
let cache: QueryClient;

let app: RenderResult;

const sheetOf = (set: SetLog) => (
  <SafeAreaInsetsContext value={{ top: 0, bottom: 0, left: 0, right: 0 }}>
    <QueryClientProvider client={cache}>
      <ToastProvider>
        <SetEditSheet sessionId="s1" set={set} onClose={onClose} />
      </ToastProvider>
    </QueryClientProvider>
  </SafeAreaInsetsContext>
);

beforeEach(() => {
  requests = startFakeServer(({ line }) => (line.startsWith('DELETE') ? answerRemoval : [200, {}]));
  onClose = jest.fn();
  cache = new QueryClient({
    defaultOptions: { queries: { gcTime: Infinity }, mutations: { gcTime: Infinity } },
  });
  app = render(sheetOf(SET));
});
afterEach(() => {
  stopFakeServer();
  resetNetwork();
  resetDialogs();
});

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const sent = () => requests.filter(({ line }) => !line.startsWith('GET'));

test('a set of a past workout is changed as soon as there is a network', async () => {
  act(() => setOnline(false));
  fireEvent.changeText(screen.getByLabelText('Reps'), '0');
  press('Save');
  screen.getByText('Reps must be at least 1.');
  fireEvent.changeText(screen.getByLabelText('Reps'), '9');
  press('Save');
  await waitFor(() => expect(screen.getByRole('button', { name: 'Save' })).toBeBusy());
  expect(sent()).toEqual([]);

  act(() => setOnline(true));
  await screen.findByText('Set updated');
  expect(sent()).toMatchObject([
    { line: 'PATCH /workout-sessions/s1/sets/set-1', body: { reps: 9, weightKg: 60 } },
  ]);
  expect(onClose).toHaveBeenCalled();
});

test('a change that is saved late leaves the sheet of another set open', async () => {
  press('Save');
  app.rerender(sheetOf({ ...SET, id: 'set-2' }));
  await screen.findByText('Set updated');
  expect(onClose).not.toHaveBeenCalled();
});

test.each<[string, [number, unknown?], string, number]>([
  ['refused is explained, and the sheet stays', [409, { error: { message: 'Not now.' } }], 'Not now.', 0],
  ['of a set that is gone already is done', [404], 'Set deleted', 1],
])('a removal %s', async (_, answer, text, closed) => {
  answerRemoval = answer;
  press('Delete');
  act(() => answerDialog('Delete'));
  await screen.findByText(text);
  expect(onClose).toHaveBeenCalledTimes(closed);
});

test('a weight typed before the member’s unit was known isn’t taken for pounds', async () => {
  fireEvent.changeText(screen.getByLabelText('Weight (kg)'), '70');
  fireEvent.changeText(screen.getByLabelText('Reps'), '9');
  const { queryKey } = workoutSettingsQuery();
  await waitFor(() => expect(cache.getQueryData(queryKey)).toBeDefined());
  act(() => cache.setQueryData(queryKey, { weightUnit: 'lb' } as WorkoutSettings));
  await screen.findByLabelText('Weight (lb)');
  press('Save');
  await screen.findByText('Set updated');
  expect(sent()).toMatchObject([{ body: { reps: 9, weightKg: 60 } }]);
});
