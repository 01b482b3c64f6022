import type { PushToken } from './pushToken';

export const pushToken: PushToken = async () => null;
