import { apiClient } from '../http/client';

export type PushTokenRegistration = { token: string; platform: 'android' };

export const registerPushToken = async (registration: PushTokenRegistration) => {
  await apiClient.post('/devices/push-token', registration);
};

export const unregisterPushToken = async (token: string) => {
  await apiClient.delete('/devices/push-token', { body: { token } });
};
