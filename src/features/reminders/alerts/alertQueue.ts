import { keyValueStore } from '../../../platform/keyValueStore';
import { notifications } from '../../../platform/notifications';
import { createAlertQueue } from './createAlertQueue';

export const alertQueue = createAlertQueue(notifications, keyValueStore);
