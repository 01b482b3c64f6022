import { useState, useSyncExternalStore } from 'react';
import { appCover } from '../../platform/appCover';

/** Whether a window that is wanted is open: one asked for while the app is covered waits until the cover is gone. */
export const useOpenUncovered = (isWanted: boolean) => {
  const isCovered = useSyncExternalStore(appCover.subscribe, appCover.isOn);
  const [isOpen, setIsOpen] = useState(false);
  const shouldBeOpen = isWanted && (isOpen || !isCovered);
  if (isOpen !== shouldBeOpen) setIsOpen(shouldBeOpen);
  return shouldBeOpen;
};
