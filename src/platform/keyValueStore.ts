import AsyncStorage from '@react-native-async-storage/async-storage';

/** A value above some 2 MB can be written on a phone but never read back: split it. */
export type KeyValueStore = {
  get(key: string): Promise<string | null>;
  set(key: string, value: string): Promise<void>;
  remove(...keys: string[]): Promise<void>;
  keys(): Promise<string[]>;
};

/** Installed apps hold what they have stored: no key may change, nor those that begin with an older name, `vantorel`. */
export const keyValueStore: KeyValueStore = {
  get: (key) => AsyncStorage.getItem(key),
  set: (key, value) => AsyncStorage.setItem(key, value),
  remove: (...keys) => AsyncStorage.multiRemove(keys),
  keys: async () => [...(await AsyncStorage.getAllKeys())],
};
