import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';

/** The screen stays on until the answer is called. */
export type KeepAwake = () => () => void;

let holds = 0;

export const keepAwake: KeepAwake = () => {
  holds += 1;
  const hold = `quvera-${holds}`;
  // Fails while the app has no window; the screen then goes dark as it always does.
  const held = activateKeepAwakeAsync(hold).catch(() => {});
  return () => {
    held.then(() => deactivateKeepAwake(hold)).catch(() => {});
  };
};
