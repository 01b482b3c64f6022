import { act, render, waitFor } from '@testing-library/react-native';
import { Appearance } from 'react-native';
import { startFakeServer, stopFakeServer } from '../api/http/fakeServer';
import { showWorkoutNotification } from '../features/workout/running/cues/workoutNotification';
import { keyValueStore, resetKeyValueStore } from '../platform/keyValueStore.fake';
import { resetNotifications, shown } from '../platform/notifications.fake';
import { App } from './App';

beforeEach(() => startFakeServer(() => 'no answer'));
afterEach(() => {
  stopFakeServer();
  resetNotifications();
  resetKeyValueStore();
});

test('a start takes away the notice of a workout in which the app was ended', async () => {
  await showWorkoutNotification({
    workoutName: 'Push day',
    exerciseName: 'Bench press',
    setLine: 'Set 2 of 3',
    nextLine: 'Next: 60 kg × 8',
    restEndsAt: null,
  });
  expect(shown.size).toBe(1);
  render(<App />);
  await waitFor(() => expect(shown.size).toBe(0));
});

test("the phone's own dialogs have the look that was chosen in the app", async () => {
  const setColorScheme = jest.spyOn(Appearance, 'setColorScheme');
  await keyValueStore.set('quvera.themeMode', 'dark');
  render(<App />);
  await waitFor(() => expect(setColorScheme).toHaveBeenLastCalledWith('dark'));
  await act(async () => {});
});
