import { notifications } from '../../../platform/notifications';

/** Whether the app may remind the member; asks once where the phone doesn't know yet. */
export const requestNotificationPermissions = async (): Promise<boolean> =>
  (await notifications.permission()) === 'granted' || (await notifications.requestPermission()) === 'granted';
