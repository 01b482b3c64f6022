import { createListeners } from '../../platform/createListeners';
import { keyValueStore } from '../../platform/keyValueStore';

const STORED_SWITCH = 'vantorel.measureUnits.imperial';

let imperial: boolean | undefined;
let reading = false;
const listeners = createListeners();

const apply = (next: boolean) => {
  imperial = next;
  listeners.tell();
};

const readOnce = async () => {
  if (reading) return;
  reading = true;
  const stored = await keyValueStore.get(STORED_SWITCH).catch(() => null);
  // A choice made while the phone was still reading is the newer one.
  if (imperial === undefined && (stored === '1' || stored === '0')) apply(stored === '1');
};

/** Whether this phone shows imperial units; undefined until somebody has said so. */
export const imperialSwitch = {
  current: () => imperial,
  subscribe: (listener: () => void) => {
    void readOnce();
    return listeners.subscribe(listener);
  },
};

export const setImperialUnits = (next: boolean) => {
  apply(next);
  // Worth no message: the choice holds until the app is closed.
  keyValueStore.set(STORED_SWITCH, next ? '1' : '0').catch(() => {});
};
