import type { PushService } from './pushService';

export const pushService: PushService = {
  isSetUp: () => false,
  token: () => Promise.reject(new Error('No push service reaches a page')),
};
