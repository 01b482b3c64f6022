import { assertStorable } from './assertStorable';
import type { SecureStore } from './secureStore';

const entries = new Map<string, string>();
let writesFail = false;

export const secureStore: SecureStore = {
  async get(key) {
    return entries.get(key) ?? null;
  },
  async set(key, value) {
    assertStorable(key, value);
    if (writesFail) throw new Error('The vault is busy.');
    entries.set(key, value);
  },
  async remove(key) {
    entries.delete(key);
  },
};

export const failSecureWrites = (next: boolean) => {
  writesFail = next;
};

export const resetSecureStore = () => {
  entries.clear();
  writesFail = false;
};
