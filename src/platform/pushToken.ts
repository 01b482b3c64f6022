import Constants from 'expo-constants';
import { getExpoPushTokenAsync } from 'expo-notifications';

/** Under which name a push service reaches this installation; null where none is set up. */
export type PushToken = () => Promise<string | null>;

export const pushToken: PushToken = async () => {
  const projectId: string | undefined =
    Constants.expoConfig?.extra?.eas?.projectId ?? Constants.easConfig?.projectId;
  return projectId ? (await getExpoPushTokenAsync({ projectId })).data : null;
};
