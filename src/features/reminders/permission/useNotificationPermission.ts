import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { type NotificationPermission, notifications } from '../../../platform/notifications';
import { onForeground } from '../../../platform/onForeground';

/** As it stands; the member may have changed it in the phone's settings and come back. */
export const useNotificationPermission = (untilRead: NotificationPermission = 'undetermined') => {
  const [permission, setPermission] = useState(untilRead);
  const read = useCallback(
    () =>
      notifications.permission().then(setPermission, () => {
        setPermission('undetermined');
      }),
    [],
  );
  useFocusEffect(
    useCallback(() => {
      void read();
    }, [read]),
  );
  useEffect(() => onForeground(read), [read]);
  return { permission, read };
};
