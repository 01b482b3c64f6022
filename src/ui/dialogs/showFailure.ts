import { explainDoubt, extractErrorMessage, mayBeDone } from '../../api/http/errors';
import { showNotice } from './showNotice';

/**
 * Says that something wasn't done and why, in the server's words or else in these; of what may be done, only what it is
 * about and how to find out.
 */
export const showFailure = (
  failure: unknown,
  title: string,
  words: string | ((failure: unknown) => string),
) => {
  if (mayBeDone(failure)) {
    const { subject, message } = explainDoubt(failure);
    return showNotice(subject, message);
  }
  showNotice(title, typeof words === 'string' ? extractErrorMessage(failure, words) : words(failure));
};
