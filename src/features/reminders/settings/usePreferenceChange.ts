import { useMutation, useQueryClient } from '@tanstack/react-query';
import { sendAndConfirm } from '../../../api/http/errors';
import {
  fetchNotificationPreferences,
  type NotificationPreferences,
  notificationPreferencesQuery,
  updateNotificationPreferences,
} from '../../../api/reminders/notificationPreferences';
import { useTranslate } from '../../../i18n/useTranslate';
import { showFailure } from '../../../ui/dialogs/showFailure';

type Change = Partial<NotificationPreferences>;

const CHANGES = ['notification-preferences', 'change'];

const fieldsOf = (change: Change) => Object.keys(change) as (keyof Change)[];

/**
 * Shows a change at once and saves one after the other: a request that overtook another would leave the older value on
 * the server. One that fails puts back only what it had changed, unless the member has changed that again.
 */
export const usePreferenceChange = () => {
  const translate = useTranslate();
  const cache = useQueryClient();
  const { queryKey } = notificationPreferencesQuery();
  const isLast = () => cache.isMutating({ mutationKey: CHANGES }) === 1;

  const { mutate, isPending } = useMutation({
    mutationKey: CHANGES,
    scope: { id: CHANGES.join('/') },
    mutationFn: (change) =>
      sendAndConfirm(
        () => updateNotificationPreferences(change),
        async () => {
          const kept = await fetchNotificationPreferences();
          return fieldsOf(change).every((field) => kept[field] === change[field]);
        },
      ),
    onMutate: (change: Change) => {
      void cache.cancelQueries({ queryKey });
      const before = cache.getQueryData(queryKey);
      if (before) cache.setQueryData(queryKey, { ...before, ...change });
      return before;
    },
    onError: (failure, change, before) => {
      const shown = cache.getQueryData(queryKey);
      if (before && shown) {
        const fields = fieldsOf(change).filter((field) => shown[field] === change[field]);
        const old = Object.fromEntries(fields.map((field) => [field, before[field]]));
        cache.setQueryData(queryKey, { ...shown, ...old });
      }
      showFailure(
        failure,
        translate('ui.more.notificationSettings.saveErrorTitle'),
        translate('ui.more.notificationSettings.saveErrorBody'),
      );
    },
    // What is on its way for a later change would be undone by an answer from before it.
    onSettled: () => {
      if (isLast()) void cache.invalidateQueries({ queryKey });
    },
  });
  return { change: (next: Change) => mutate(next), isPending };
};
