import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';

/** The screen stays on until the answer is called. */
export type KeepAwake = () => () => void;

let holds = 0;

/** Those that couldn't end: the window of the app had gone. With one of them left, the phone heeds no new one. */
const leftOver = new Set<string>();

const end = (hold: string) =>
  deactivateKeepAwake(hold).then(
    () => leftOver.delete(hold),
    () => leftOver.add(hold),
  );

export const keepAwake: KeepAwake = () => {
  holds += 1;
  const hold = `quvera-${holds}`;
  const begin = async () => {
    await Promise.all([...leftOver].map(end));
    await activateKeepAwakeAsync(hold);
  };
  // Fails while the app has no window; the screen then goes dark as it always does.
  const held = begin().catch(() => {});
  return () => {
    held.then(() => end(hold));
  };
};
