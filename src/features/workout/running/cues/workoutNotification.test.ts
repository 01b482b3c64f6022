import { resetClock, setNow } from '../../../../platform/clock.fake';
import {
  channels,
  failNotifications,
  planned,
  resetNotifications,
  setNotificationPermission,
  shown,
} from '../../../../platform/notifications.fake';
import {
  cancelRestOver,
  clearWorkoutNotification,
  liveWorkoutText,
  ringsOrShakes,
  scheduleRestOver,
  showWorkoutNotification,
} from './workoutNotification';

const workout = {
  workoutName: 'Push day',
  exerciseName: 'Bench press',
  setLine: 'Set 2 of 3',
  nextLine: 'Next: 60 kg × 8',
  restEndsAt: null,
};
const NOW = Date.parse('2026-05-04T12:00:00Z');

beforeEach(() => setNow(new Date(NOW)));
afterEach(() => {
  resetNotifications();
  resetClock();
});

test('it tells the exercise, and during a rest when that ends', () => {
  expect(liveWorkoutText(workout)).toEqual({
    title: 'Push day',
    body: 'Bench press\nSet 2 of 3 · Next: 60 kg × 8',
  });
  expect(liveWorkoutText({ ...workout, restEndsAt: NOW }, () => '5:30 pm').body).toBe(
    'Rest until 5:30 pm · Bench press\nSet 2 of 3 · Next: 60 kg × 8',
  );
});

test('nothing is shown without permission, and no failure reaches the workout', async () => {
  setNotificationPermission('undetermined');
  await showWorkoutNotification(workout);
  await scheduleRestOver(NOW + 90_000, 'Bench press', 'Next', { sound: true });
  expect([shown.size, planned.size]).toEqual([0, 0]);

  setNotificationPermission('granted');
  failNotifications(new Error('The phone refuses'));
  await Promise.all([showWorkoutNotification(workout), clearWorkoutNotification()]);
  failNotifications(null);
  await showWorkoutNotification(workout);
  expect(shown.size).toBe(1);
  expect([...channels.keys()]).toEqual(['workout-live', 'workout-alerts', 'workout-alerts-silent']);
});

test('only the end of the latest rest is announced, a second from now at the earliest', async () => {
  await scheduleRestOver(NOW + 90_000, 'Bench press', 'Next', { sound: true });
  await scheduleRestOver(NOW + 105_000, 'Bench press', 'Next', { sound: true });
  expect([...planned.values()].map(({ afterSeconds }) => afterSeconds)).toEqual([105]);
  await scheduleRestOver(NOW - 5_000, 'Bench press', 'Next', { sound: true });
  expect([...planned.values()]).toMatchObject([{ afterSeconds: 1, title: 'Rest over', sound: true }]);
  await cancelRestOver();
  expect(planned.size).toBe(0);
});

test('whoever switched the sounds off feels the end of a rest, and hears nothing', async () => {
  await scheduleRestOver(NOW + 90_000, 'Bench press', 'Next', { sound: false });
  const [alert] = planned.values();
  // Android keeps an alert still that has neither, whatever its channel does.
  expect(alert).toMatchObject({
    channel: 'workout-alerts-silent',
    sound: false,
    vibration: [0, 300, 150, 300],
  });
  expect(ringsOrShakes(alert!.data)).toBe(true);
});

test('a workout that ends at once after a change leaves nothing on the phone', async () => {
  showWorkoutNotification(workout);
  scheduleRestOver(NOW + 90_000, 'Bench press', 'Next', { sound: true });
  await clearWorkoutNotification();
  expect([shown.size, planned.size]).toEqual([0, 0]);
});
