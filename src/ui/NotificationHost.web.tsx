import { useEffect } from 'react';
import { onNotification } from '../platform/browserNotifications';
import { useToast } from './ToastProvider';

/** Shows what a phone would push in front of the member. */
export const NotificationHost = () => {
  const { show } = useToast();
  useEffect(() => onNotification(({ title, body }) => show(`${title}\n${body}`)), [show]);
  return null;
};
