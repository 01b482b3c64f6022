import { useCallback, useEffect, useRef } from 'react';
import { rootNavigation } from '../navigation/rootNavigation';
import { openTapTarget, type TapTarget, tapTarget } from '../navigation/tapTarget';
import { clock } from '../platform/clock';
import { links } from '../platform/links';
import { type NotificationTap, notificationTaps } from '../platform/notificationTaps';

/** Health Connect opens the app by it when a member asks there what their data is for. */
const HEALTH_DATA_LINK = 'quvera://recovery/health-connect';

type Situation = { memberId: string | undefined; tabsAreOpen: boolean };

/**
 * Follows tapped notifications into the tabs. Until the member gets there, through sign-in, onboarding or
 * the lock, the newest tap waits. Gives the function to call when a navigation container becomes ready.
 */
export const useNotificationTaps = ({ memberId, tabsAreOpen }: Situation) => {
  const waiting = useRef<{ target: TapTarget; tappedBy: string | undefined } | null>(null);
  const present = useRef<Situation>({ memberId, tabsAreOpen });

  const release = useCallback(() => {
    if (!waiting.current || !present.current.tabsAreOpen || !rootNavigation.isReady()) return;
    const { target, tappedBy } = waiting.current;
    waiting.current = null;
    // Whoever gave up at the lock and signed out leaves no dose and no message for the next member to open.
    if (tappedBy && tappedBy !== present.current.memberId) return;
    openTapTarget(rootNavigation, target);
  }, []);

  useEffect(() => {
    present.current = { memberId, tabsAreOpen };
    release();
  }, [memberId, tabsAreOpen, release]);

  useEffect(() => {
    let tappedSince = false;
    const hold = (tap: NotificationTap) => {
      const target = tapTarget(tap, clock.now());
      if (!target) return;
      tappedSince = true;
      waiting.current = { target, tappedBy: present.current.memberId };
      release();
    };
    const followLink = (link: string | null) => {
      if (link === HEALTH_DATA_LINK) hold({ data: { deepLink: link }, deliveredAt: null });
    };
    const subscriptions = [notificationTaps.subscribe(hold), links.subscribe(followLink)];
    links.opening().then(followLink, () => {});
    notificationTaps.opening().then(
      (tap) => {
        if (tap && !tappedSince) hold(tap);
      },
      () => {},
    );
    return () => {
      for (const unsubscribe of subscriptions) unsubscribe();
    };
  }, [release]);

  return release;
};
