import { useCallback, useEffect, useRef } from 'react';
import { rootNavigation } from '../navigation/rootNavigation';
import { openTapTarget, type TapTarget, tapTarget } from '../navigation/tapTarget';
import { clock } from '../platform/clock';
import { type NotificationTap, notificationTaps } from '../platform/notificationTaps';

/**
 * Follows tapped notifications into the tabs. Until the member gets there, through sign-in, onboarding or
 * the lock, the newest tap waits. Gives the function to call when a navigation container becomes ready.
 */
export const useNotificationTaps = (tabsAreOpen: boolean) => {
  const waiting = useRef<TapTarget | null>(null);
  const isOpen = useRef(tabsAreOpen);

  const release = useCallback(() => {
    const target = waiting.current;
    if (!target || !isOpen.current || !rootNavigation.isReady()) return;
    waiting.current = null;
    openTapTarget(rootNavigation, target);
  }, []);

  useEffect(() => {
    isOpen.current = tabsAreOpen;
    release();
  }, [tabsAreOpen, release]);

  useEffect(() => {
    let tappedSince = false;
    const hold = (tap: NotificationTap) => {
      const target = tapTarget(tap, clock.now());
      if (!target) return;
      tappedSince = true;
      waiting.current = target;
      release();
    };
    const unsubscribe = notificationTaps.subscribe(hold);
    notificationTaps.opening().then(
      (tap) => {
        if (tap && !tappedSince) hold(tap);
      },
      () => {},
    );
    return unsubscribe;
  }, [release]);

  return release;
};
