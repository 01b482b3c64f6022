import { useIsFocused } from '@react-navigation/native';
import { useSyncExternalStore } from 'react';
import { appCover } from '../../platform/appCover';
import { appState } from '../../platform/appState';

export const subscribeToFront = (tell: () => void) => {
  const stops = [appState.subscribe(tell), appCover.subscribe(tell)];
  return () => {
    for (const stop of stops) stop();
  };
};

/** Whether the member has the app before their eyes. */
export const isInFront = () => appState.current() === 'active' && !appCover.isOn();

/** Whether the member has this page before their eyes: not behind another one, the lock or another app. */
export const useIsSeen = () => {
  const isFocused = useIsFocused();
  return useSyncExternalStore(subscribeToFront, isInFront) && isFocused;
};
