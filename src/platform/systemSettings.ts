import { Linking } from 'react-native';

export type OpenSystemSettings = () => Promise<void>;

export const openSystemSettings: OpenSystemSettings = () => Linking.openSettings();
