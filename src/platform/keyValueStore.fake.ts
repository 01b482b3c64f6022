import type { KeyValueStore } from './keyValueStore';

const entries = new Map<string, string>();

export const keyValueStore: KeyValueStore = {
  async get(key) {
    return entries.get(key) ?? null;
  },
  async set(key, value) {
    entries.set(key, value);
  },
  async remove(...keys) {
    for (const key of keys) entries.delete(key);
  },
  async keys() {
    return [...entries.keys()];
  },
};

export const resetKeyValueStore = () => entries.clear();
