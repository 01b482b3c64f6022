import { translate } from '../../../i18n/translate';
import { showFailure } from '../../../ui/dialogs/showFailure';

/** Also for a member who has left the page: they believe it saved. */
export const showUnsavedLog = (error: unknown) =>
  showFailure(
    error,
    translate('ui.recover.recovery.saveErrorTitle'),
    translate('ui.recover.recovery.tryAgain'),
  );
