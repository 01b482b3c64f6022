import { useSyncExternalStore } from 'react';
import { createListeners } from '../../../platform/createListeners';

/** What stands in the composer. At each letter only what shows it is drawn anew, and not the whole conversation. */
export const createTypedText = () => {
  const listeners = createListeners();
  let text = '';
  return {
    subscribe: listeners.subscribe,
    current: () => text,
    set: (next: string) => {
      text = next;
      listeners.tell();
    },
  };
};

export type TypedText = ReturnType<typeof createTypedText>;

export const useTypedText = ({ subscribe, current }: TypedText) =>
  useSyncExternalStore(subscribe, current, current);

export const useIsEmpty = ({ subscribe, current }: TypedText) =>
  useSyncExternalStore(
    subscribe,
    () => !current(),
    () => !current(),
  );
