import Constants from 'expo-constants';
import { getExpoPushTokenAsync } from 'expo-notifications';

export type PushService = {
  /** Whether the build names one. */
  isSetUp(): boolean;
  /** Under which name it reaches this installation. */
  token(): Promise<string>;
};

const projectId: string | undefined =
  Constants.expoConfig?.extra?.eas?.projectId ?? Constants.easConfig?.projectId;

export const pushService: PushService = {
  isSetUp: () => Boolean(projectId),
  token: async () => (await getExpoPushTokenAsync({ projectId })).data,
};
