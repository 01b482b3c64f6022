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

// Whoever signs out in one tab is signed out in all: the others would go on with the tokens of the next member.
addEventListener('storage', ({ key, newValue }) => {
  if (key === stored('quvera.accessToken') && newValue === null) location.reload();
});
