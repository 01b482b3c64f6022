import { assertStorable } from './assertStorable';
import type { SecureStore } from './secureStore';

// A browser has no vault: this keeps a member signed in, it doesn't hide anything from the machine's user.
const stored = (key: string) => `secure/${key}`;

export const secureStore: SecureStore = {
  async get(key) {
    return localStorage.getItem(stored(key));
  },
  async set(key, value) {
    assertStorable(key, value);
    localStorage.setItem(stored(key), value);
  },
  async remove(key) {
    localStorage.removeItem(stored(key));
  },
};
