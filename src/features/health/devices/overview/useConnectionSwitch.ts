import type { TextKey } from '../../../../i18n/translate';
import { useTranslate } from '../../../../i18n/useTranslate';
import { confirmAction } from '../../../../ui/dialogs/confirmAction';
import { showFailure } from '../../../../ui/dialogs/showFailure';
import { showNotice } from '../../../../ui/dialogs/showNotice';
import { useToast } from '../../../../ui/dialogs/ToastProvider';
import type { useHealthConnect } from '../../healthConnect/connection/useHealthConnect';

/** What this page does with the connection, and how it tells the outcome. */
export const useConnectionSwitch = ({ connect, disconnect, sync }: ReturnType<typeof useHealthConnect>) => {
  const translate = useTranslate();
  const toast = useToast();
  const failedWith = (title: TextKey) => (error: unknown) =>
    showFailure(error, translate(title), translate('ui.more.appleHealthDevices.hcErrorBody'));

  const turnOn = () =>
    connect.mutate(undefined, {
      onSuccess: ({ allowed, days }) => {
        if (!allowed.length) {
          showNotice(
            translate('ui.more.appleHealthDevices.nothingSharedTitle'),
            translate('ui.more.appleHealthDevices.nothingSharedBody'),
          );
          return;
        }
        const message = days
          ? translate('ui.more.appleHealthDevices.syncedDaysFromHc', { count: days })
          : translate('ui.more.appleHealthDevices.connectedNoReadings');
        toast.show(message, 'success');
      },
      onError: failedWith('ui.more.appleHealthDevices.connectError'),
    });
  const askToTurnOff = () =>
    confirmAction(
      translate('ui.more.appleHealthDevices.disconnectTitle'),
      translate('ui.more.appleHealthDevices.disconnectBody'),
      translate('ui.more.appleHealthDevices.disconnect'),
      () =>
        disconnect.mutate(undefined, { onError: failedWith('ui.more.appleHealthDevices.disconnectError') }),
      true,
      translate('ui.more.appleHealthDevices.cancel'),
    );
  return {
    turn: (isOn: boolean) => (isOn ? turnOn() : askToTurnOff()),
    syncNow: () =>
      sync.mutate(undefined, {
        onSuccess: ({ days }) => {
          const message = days
            ? translate('ui.more.appleHealthDevices.syncedDays', { count: days })
            : translate('ui.more.appleHealthDevices.upToDate');
          toast.show(message, 'success');
        },
        onError: failedWith('ui.more.appleHealthDevices.syncError'),
      }),
  };
};
