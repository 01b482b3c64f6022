import { registerPushToken, unregisterPushToken } from '../../../api/reminders/pushTokens';
import { translate } from '../../../i18n/translate';
import { createSerialQueue } from '../../../lib/createSerialQueue';
import { keyValueStore } from '../../../platform/keyValueStore';
import { notifications } from '../../../platform/notifications';
import { pushService } from '../../../platform/pushService';
import { mayNotify } from '../permission/requestNotificationPermissions';

const TOKEN_KEY = 'vantorel.pushToken';

/** A sign-out waits for a registration under way, or its token would outlast the member on this phone. */
const enqueue = createSerialQueue();

const register = async () => {
  // Nobody is asked for what nothing needs.
  if (!pushService.isSetUp()) return null;
  await notifications.setChannel({
    id: 'quvera-notices',
    name: translate('ui.lib.pushRegistration.channelName'),
    importance: 'high',
  });
  if (!(await mayNotify())) return null;
  const token = await pushService.token();
  await registerPushToken({ token, platform: 'android' });
  await keyValueStore.set(TOKEN_KEY, token).catch(() => {});
  return token;
};

const unregister = async () => {
  const token = await keyValueStore.get(TOKEN_KEY);
  if (!token) return;
  await unregisterPushToken(token).catch(() => {});
  await keyValueStore.remove(TOKEN_KEY);
};

/** Lets the server reach this phone; gives what it is reached by, if anything. */
export const registerForPushNotifications = (): Promise<string | null> => enqueue(register).catch(() => null);

export const unregisterPushNotifications = (): Promise<void> => enqueue(unregister).catch(() => {});
