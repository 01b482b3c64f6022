import { createSerialQueue } from '../../../lib/createSerialQueue';
import { keyValueStore } from '../../../platform/keyValueStore';
import { notifications } from '../../../platform/notifications';

const ASKED_KEY = 'quvera.push.hasAsked';

const enqueue = createSerialQueue();

const ask = async () => {
  await keyValueStore.set(ASKED_KEY, '1').catch(() => {});
  return (await notifications.requestPermission()) === 'granted';
};

/** Whether the app may remind the member, who has pressed something that needs it; asks where the phone doesn't know yet. */
export const requestNotificationPermissions = async (): Promise<boolean> =>
  (await notifications.permission()) === 'granted' || (await ask());

/**
 * The same for what nobody has pressed. A phone gives the same answer for "never asked" and "refused once", and a second no is
 * final: by itself the app asks only where it never has.
 */
export const mayNotify = (): Promise<boolean> =>
  enqueue(async () => {
    const permission = await notifications.permission();
    if (permission !== 'undetermined') return permission === 'granted';
    return !(await keyValueStore.get(ASKED_KEY)) && ask();
  });
