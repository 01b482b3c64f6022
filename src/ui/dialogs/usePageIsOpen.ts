import { NavigationContext } from '@react-navigation/native';
import { useCallback, useContext, useSyncExternalStore } from 'react';

/** A window goes and comes back with its page, which a tapped notice may cover with another one. */
export const usePageIsOpen = () => {
  const page = useContext(NavigationContext);
  const subscribe = useCallback(
    (tell: () => void) => {
      const stops = [page?.addListener('focus', tell), page?.addListener('blur', tell)];
      return () => {
        for (const stop of stops) stop?.();
      };
    },
    [page],
  );
  return useSyncExternalStore(subscribe, () => page?.isFocused() ?? true);
};
