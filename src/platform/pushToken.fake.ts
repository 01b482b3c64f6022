import type { PushToken } from './pushToken';

let token: string | null = null;

export const pushToken: PushToken = async () => token;

export const setPushToken = (next: string | null) => {
  token = next;
};
