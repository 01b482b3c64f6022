import type { KeepAwake } from './keepAwake';

export const keepAwake: KeepAwake = () => {
  let released = false;
  let lock: WakeLockSentinel | undefined;

  const hold = async () => {
    if (released || document.visibilityState !== 'visible') return;
    try {
      lock = await navigator.wakeLock.request('screen');
      if (released) await lock.release();
    } catch {
      // Not every browser can, and none does on a low battery.
    }
  };
  // The browser lets go whenever the page is hidden.
  document.addEventListener('visibilitychange', hold);
  hold();

  return () => {
    released = true;
    document.removeEventListener('visibilitychange', hold);
    lock?.release().catch(() => {});
  };
};
