import { assertStorable } from './assertStorable';
import type { SecureStore } from './secureStore';

// A browser has no vault: this keeps a member signed in, it doesn't hide anything from the machine's user.
const stored = (key: string) => `secure/${key}`;

const ACCESS_TOKEN = stored('quvera.accessToken');
/** Changes whenever tokens go, be it for a sign-out or for those of the next member. */
const GONE = 'tokensGone';

/** All tabs share the tokens, but each shows its own member. */
let goneForThisTab = localStorage.getItem(GONE);

/** Whether another tab has changed the member: this one would write what it shows into the next one's account. */
const isLeftBehind = () => {
  if (localStorage.getItem(GONE) === goneForThisTab) return false;
  location.reload();
  return true;
};
addEventListener('storage', isLeftBehind);

export const secureStore: SecureStore = {
  async get(key) {
    // A tab that the browser has put to sleep hears of nothing.
    return isLeftBehind() ? new Promise(() => {}) : localStorage.getItem(stored(key));
  },
  async set(key, value) {
    assertStorable(key, value);
    localStorage.setItem(stored(key), value);
  },
  async remove(key) {
    const isSignedOut = stored(key) === ACCESS_TOKEN && localStorage.getItem(ACCESS_TOKEN) !== null;
    // First, since in a full storage there may be no room for the mark before.
    localStorage.removeItem(stored(key));
    if (!isSignedOut) return;
    goneForThisTab = String(Math.random());
    localStorage.setItem(GONE, goneForThisTab);
  },
};
