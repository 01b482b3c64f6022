import { explainDoubt, extractErrorMessage, isOutcomeUnknown } from '../../api/http/errors';
import { translate } from '../../i18n/translate';
import { confirmAction } from './confirmAction';
import { showNotice } from './showNotice';

/**
 * Says that something wasn't done and why, in the server's words or else in these; of what may be done, only what it is
 * about and how to find out. `retry` is for what the member can't send again by hand, such as a photo just taken.
 */
export const showFailure = (
  failure: unknown,
  title: string,
  words: string | ((failure: unknown) => string),
  retry?: () => void,
) => {
  if (!isOutcomeUnknown(failure)) {
    return showNotice(
      title,
      typeof words === 'string' ? extractErrorMessage(failure, words) : words(failure),
    );
  }
  const { subject, message } = explainDoubt(failure);
  if (retry) confirmAction(subject, message, translate('common.retry'), retry, false);
  else showNotice(subject, message);
};
