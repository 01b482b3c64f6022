import { extractErrorMessage } from '../../../../api/http/errors';
import { useTranslate } from '../../../../i18n/useTranslate';
import { useToast } from '../../../../ui/dialogs/ToastProvider';
import { useHealthConnect } from './useHealthConnect';

/** Reads the phone's health data for a member who has connected it, and tells what came of it. */
export const useSyncNow = () => {
  const translate = useTranslate();
  const toast = useToast();
  const { connected, sync } = useHealthConnect();
  const syncNow = async () => {
    try {
      const { days } = await sync.mutateAsync();
      if (days) toast.show(translate('ui.recover.connectedDevices.syncedDays', { count: days }), 'success');
      else toast.show(translate('ui.more.healthConnect.nothingFound'));
    } catch (error) {
      const message = translate('ui.recover.connectedDevices.syncHealthConnectError');
      toast.show(extractErrorMessage(error, message), 'error');
    }
  };
  return { connected, syncNow };
};
