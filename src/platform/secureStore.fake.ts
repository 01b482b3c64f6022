import { assertStorable } from './assertStorable';
import type { SecureStore } from './secureStore';

const entries = new Map<string, string>();
let writesFail = false;
let isFull = false;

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
    if (isFull) throw new Error('Could not delete the item from SecureStore');
  },
};

/** Android forgets all the same what is removed then, and says only that it couldn't write that down. */
export const fillDisk = () => {
  isFull = true;
};

export const failSecureWrites = (next: boolean) => {
  writesFail = next;
};

export const resetSecureStore = () => {
  entries.clear();
  writesFail = false;
  isFull = false;
};
