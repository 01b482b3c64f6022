import { extractErrorMessage } from '../../../api/http/errors';
import { translate } from '../../../i18n/translate';
import { showNotice } from '../../../ui/dialogs/showNotice';

/** Also for a member who has left the page: they believe it saved. */
export const showFailure = (error: unknown) =>
  showNotice(
    translate('ui.recover.recovery.saveErrorTitle'),
    extractErrorMessage(error, translate('ui.recover.recovery.tryAgain')),
  );
