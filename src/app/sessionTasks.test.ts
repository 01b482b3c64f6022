import { startFakeServer, stopFakeServer } from '../api/http/fakeServer';
import { createSession } from '../auth/session';
import { alertQueue } from '../features/reminders/alerts/alertQueue';
import { notifications } from '../platform/notifications.fake';
import { sessionTasks } from './sessionTasks';

test('nobody who answers the first questions hears of the medicine of whoever had the phone before', async () => {
  await alertQueue.memberReady('asha');
  const when = { weekday: 1, hour: 8, minute: 0 };
  await alertQueue.plan({ id: 'pills', title: 'Metformin', data: { kind: 'medication' }, when });
  await alertQueue.signedOut();
  expect(await notifications.planned()).toHaveLength(1);

  const tokens = { accessToken: 'a', refreshToken: 'r' };
  startFakeServer(() => [200, { user: { id: 'ravi' }, onboardingCompleted: false, tokens }]);
  const { actions } = createSession(sessionTasks);
  await actions.login({ email: 'ravi@quvera.example', password: 'x' });
  expect(await notifications.planned()).toEqual([]);
  stopFakeServer();
});
