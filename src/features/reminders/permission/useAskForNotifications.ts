import { type NavigationProp, useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import type { Reminder } from '../../../api/reminders/reminders';
import type { PermissionRoutes } from '../../../navigation/tabRoutes';
import { notifications } from '../../../platform/notifications';

/** One question for each run of the app, whichever screen asks it. */
let hasAsked = false;

/** A member who has reminders and was never asked whether the phone may show them is led to that question. */
export const useAskForNotifications = (reminders: Reminder[] | undefined) => {
  const { navigate } = useNavigation<NavigationProp<PermissionRoutes>>();
  const hasSome = reminders?.some(({ isEnabled }) => isEnabled) ?? false;
  // The first one is saved on a page above this one, which the question would keep from closing.
  const isFocused = useIsFocused();
  useEffect(() => {
    if (!hasSome || !isFocused || hasAsked) return;
    let isGone = false;
    notifications.permission().then(
      (permission) => {
        if (permission !== 'undetermined' || isGone || hasAsked) return;
        hasAsked = true;
        navigate('NotificationPermission');
      },
      () => {},
    );
    return () => {
      isGone = true;
    };
  }, [hasSome, isFocused, navigate]);
};
