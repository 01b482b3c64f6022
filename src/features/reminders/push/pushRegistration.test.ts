import { startFakeServer, stopFakeServer } from '../../../api/http/fakeServer';
import {
  notifications,
  resetNotifications,
  setNotificationPermission,
} from '../../../platform/notifications.fake';
import { setPushToken } from '../../../platform/pushService.fake';
import { registerForPushNotifications, unregisterPushNotifications } from './pushRegistration';

afterEach(async () => {
  await unregisterPushNotifications();
  stopFakeServer();
  resetNotifications();
  setPushToken(null);
});

test('a phone is registered once it may notify and has a token, and withdrawn only if it was', async () => {
  let accepts = false;
  const sent = startFakeServer(() => [accepts ? 204 : 500]);
  const lines = () => sent.splice(0).map(({ line }) => line);
  expect(await registerForPushNotifications()).toBeNull();
  expect(lines()).toEqual([]);
  setPushToken('a token');
  expect(await registerForPushNotifications()).toBeNull();
  lines();
  await unregisterPushNotifications();
  expect(lines()).toEqual([]);

  accepts = true;
  expect(await registerForPushNotifications()).toBe('a token');
  await unregisterPushNotifications();
  await unregisterPushNotifications();
  expect(lines()).toEqual(['POST /devices/push-token', 'DELETE /devices/push-token']);
});

test('a member who has said no is not asked again', async () => {
  const asked = jest.spyOn(notifications, 'requestPermission').mockResolvedValue('undetermined');
  setNotificationPermission('undetermined');
  await registerForPushNotifications();
  expect(asked).not.toHaveBeenCalled();
  setPushToken('a token');
  await registerForPushNotifications();
  await registerForPushNotifications();
  expect(asked).toHaveBeenCalledTimes(1);
  asked.mockRestore();
});
