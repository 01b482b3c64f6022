import { translate } from '../../i18n/translate';
import { showDialog } from '../../platform/dialogs';

/** Asks before a consequential action; cancelling runs nothing. */
export const confirmAction = (
  title: string,
  message: string,
  confirmLabel: string,
  onConfirm: () => void,
  destructive = true,
  cancelLabel = translate('ui.lib.confirm.cancel'),
) =>
  showDialog(title, message, [
    { label: cancelLabel, style: 'cancel' },
    { label: confirmLabel, style: destructive ? 'destructive' : 'default', onPress: onConfirm },
  ]);
