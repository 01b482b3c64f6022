import { isRefusal } from '../../api/http/errors';
import { translate } from '../../i18n/translate';
import { showNotice } from './showNotice';

/** Says that something wasn't done, and why; of what may have been done, only how to find out. */
export const showFailure = (failure: unknown, title: string, message: string) =>
  isRefusal(failure) ? showNotice(title, message) : showNotice(translate('common.checkConnection'));
