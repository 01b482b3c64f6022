import type { PushService } from './pushService';

let token: string | null = null;

export const pushService: PushService = {
  isSetUp: () => token !== null,
  token: async () => token ?? '',
};

/** Null for a build without a push service. */
export const setPushToken = (next: string | null) => {
  token = next;
};
