import { DeletedElsewhere } from '../../api/createFormSaver';
import { translate } from '../../i18n/translate';
import { confirmAction } from './confirmAction';

type Ways = { close: () => void; saveAgain: () => void };

/**
 * Whether a form couldn't be saved since another phone has deleted what it was to change. Where nothing was typed it closes, or
 * it would bring back what the member didn't want; what was typed is theirs to keep.
 */
export const settleDeleted = (failure: unknown, { close, saveAgain }: Ways): boolean => {
  if (!(failure instanceof DeletedElsewhere)) return false;
  if (failure.isUnchanged) close();
  else {
    confirmAction(
      translate('ui.lib.deletedElsewhere.title'),
      translate('ui.lib.deletedElsewhere.body'),
      translate('common.save'),
      saveAgain,
      false,
    );
  }
  return true;
};
