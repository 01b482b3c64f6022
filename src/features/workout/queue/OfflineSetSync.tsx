import { useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';
import { useAuth } from '../../../auth/AuthProvider';
import { useTranslate } from '../../../i18n/useTranslate';
import { useToast } from '../../../ui/dialogs/ToastProvider';
import { setOfflineSetsUser, setRejectedNotifier, startOfflineSets } from './offlineSets';
import { distantRefusalReason } from './syncNotice';

/** Keeps the queue of logged sets running for the member who is signed in. Draws nothing. */
export const OfflineSetSync = () => {
  const queryClient = useQueryClient();
  const translate = useTranslate();
  const toast = useToast();
  const userId = useAuth().user?.id ?? null;

  useEffect(() => startOfflineSets(queryClient), [queryClient]);

  useEffect(() => setOfflineSetsUser(userId), [userId]);

  useEffect(() => {
    setRejectedNotifier((notices) => {
      const reason = translate(distantRefusalReason(notices));
      toast.show(
        translate('ui.components.offlineSetSync.rejected', { count: notices.length, reason }),
        'error',
      );
    });
    return () => setRejectedNotifier(null);
  }, [toast, translate]);

  return null;
};
