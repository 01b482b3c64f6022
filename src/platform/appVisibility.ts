import { appCover } from './appCover';
import { appState } from './appState';

/** Whether the member has the app before their eyes: not behind its lock or another app. */
export const isAppVisible = () => appState.current() === 'active' && !appCover.isOn();

export const subscribeToAppVisibility = (tell: () => void) => {
  const stops = [appState.subscribe(tell), appCover.subscribe(tell)];
  return () => {
    for (const stop of stops) stop();
  };
};
