import { useState } from 'react';
import { useTranslate } from '../../i18n/useTranslate';
import { confirmAction } from '../../ui/dialogs/confirmAction';
import { useToast } from '../../ui/dialogs/ToastProvider';
import { useCycle } from './diary/useCycle';

/** The diary is nowhere but on this phone: it is never deleted without a question. */
export const useDeleteDiary = (onDeleted?: () => void) => {
  const translate = useTranslate();
  const toast = useToast();
  const { deleteAll } = useCycle();
  const [deleting, setDeleting] = useState(false);

  const erase = async () => {
    setDeleting(true);
    const deleted = await deleteAll();
    setDeleting(false);
    if (!deleted) return toast.show(translate('ui.cycle.settings.deleteError'), 'error');
    toast.show(translate('ui.cycle.settings.deleted'), 'success');
    onDeleted?.();
  };
  const askToDelete = () =>
    confirmAction(
      translate('ui.cycle.settings.deleteTitle'),
      translate('ui.cycle.settings.deleteBody'),
      translate('ui.cycle.settings.deleteConfirm'),
      erase,
    );
  return { askToDelete, deleting };
};
