import { useIsFocused } from '@react-navigation/native';
import { useSyncExternalStore } from 'react';
import { isAppVisible, subscribeToAppVisibility } from '../../platform/appVisibility';

/** Whether the member has this page before their eyes: not behind another one, the lock or another app. */
export const useIsPageVisible = () => {
  const isFocused = useIsFocused();
  return useSyncExternalStore(subscribeToAppVisibility, isAppVisible) && isFocused;
};
