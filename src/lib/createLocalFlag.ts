import { createListeners } from '../platform/createListeners';
import { keyValueStore } from '../platform/keyValueStore';

/** An on-off setting of this phone, whoever is signed in. */
export type LocalFlag = {
  /** Undefined until somebody has said so. */
  current: () => boolean | undefined;
  subscribe: (listener: () => void) => () => void;
  set: (next: boolean) => void;
  /** From then on nobody has said so. */
  forget: () => Promise<void>;
};

export const createLocalFlag = (key: string): LocalFlag => {
  let flag: boolean | undefined;
  let isRead = false;
  const listeners = createListeners();

  const apply = (next: boolean | undefined) => {
    flag = next;
    listeners.tell();
  };

  const readOnce = async () => {
    if (isRead) return;
    isRead = true;
    const stored = await keyValueStore.get(key).catch(() => null);
    // A choice made while the phone was still reading is the newer one.
    if (flag === undefined && (stored === '1' || stored === '0')) apply(stored === '1');
  };

  return {
    current: () => flag,
    subscribe: (listener) => {
      void readOnce();
      return listeners.subscribe(listener);
    },
    set: (next) => {
      apply(next);
      // Worth no message: the choice holds until the app is closed.
      keyValueStore.set(key, next ? '1' : '0').catch(() => {});
    },
    forget: () => {
      apply(undefined);
      return keyValueStore.remove(key);
    },
  };
};
