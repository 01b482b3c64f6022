import { useIsFocused } from '@react-navigation/native';
import { useSyncExternalStore } from 'react';
import { isInFront, subscribeToFront } from '../../platform/inFront';

/** Whether the member has this page before their eyes: not behind another one, the lock or another app. */
export const useIsSeen = () => {
  const isFocused = useIsFocused();
  return useSyncExternalStore(subscribeToFront, isInFront) && isFocused;
};
