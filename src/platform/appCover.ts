import { createListeners } from './createListeners';

const listeners = createListeners();
let isOn = false;

/**
 * Whether something, such as the lock screen, covers the whole app. The newest window lies on top, on
 * Android and in a browser, so no dialog and no sheet may open before the cover is gone.
 */
export const appCover = {
  isOn: () => isOn,
  set(next: boolean) {
    isOn = next;
    listeners.tell();
  },
  subscribe: listeners.subscribe,
};
