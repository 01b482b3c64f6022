import { assertStorable } from './assertStorable';
import type { SecureStore } from './secureStore';

const entries = new Map<string, string>();

export const secureStore: SecureStore = {
  async get(key) {
    return entries.get(key) ?? null;
  },
  async set(key, value) {
    assertStorable(key, value);
    entries.set(key, value);
  },
  async remove(key) {
    entries.delete(key);
  },
};

export const resetSecureStore = () => entries.clear();
