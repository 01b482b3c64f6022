import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { type NotificationPermission, notifications } from '../../../platform/notifications';
import { onReturn } from '../../../platform/onReturn';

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
  useEffect(() => onReturn(read), [read]);
  return { permission, read };
};
