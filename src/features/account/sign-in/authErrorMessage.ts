import {
  ApiRequestError,
  extractErrorCode,
  extractErrorDetails,
  extractErrorMessage,
} from '../../../api/http/errors';
import { type TextKey, translate } from '../../../i18n/translate';

const FIELD_LABELS = new Map<string, TextKey>([
  ['email', 'ui.lib.authErrors.fieldEmail'],
  ['password', 'ui.lib.authErrors.fieldPassword'],
  ['fullName', 'ui.lib.authErrors.fieldName'],
  ['referralCode', 'ui.lib.authErrors.fieldReferralCode'],
]);

const firstFieldError = (failure: ApiRequestError): string | undefined => {
  for (const [field, messages] of Object.entries(extractErrorDetails(failure)?.fieldErrors ?? {})) {
    const message = Array.isArray(messages) ? messages[0] : undefined;
    if (!message) continue;
    const label = FIELD_LABELS.get(field);
    return translate('ui.lib.authErrors.fieldError', { field: label ? translate(label) : field, message });
  }
  return undefined;
};

/** What the member reads after a login or a sign-up has failed. */
export const authErrorMessage = (failure: unknown, mode: 'login' | 'signup'): string => {
  if (!(failure instanceof ApiRequestError)) return translate('ui.lib.authErrors.generic');
  if (!failure.response) return translate('ui.lib.authErrors.unreachable');
  const { status } = failure.response;
  const code = extractErrorCode(failure);
  if (status === 429) return translate('ui.lib.authErrors.tooManyAttempts');
  if (status >= 500 || !code) return translate('ui.lib.authErrors.serviceTrouble');
  if (mode === 'signup' && code === 'email_taken') return translate('ui.lib.authErrors.emailTaken');
  if (mode === 'login' && code === 'invalid_credentials') {
    return translate('ui.lib.authErrors.invalidCredentials');
  }
  const fieldError = code === 'validation_error' ? firstFieldError(failure) : undefined;
  return fieldError ?? (extractErrorMessage(failure, '') || translate('ui.lib.authErrors.generic'));
};
