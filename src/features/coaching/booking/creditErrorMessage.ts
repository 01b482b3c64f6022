import type { CreditErrorCode } from '../../../api/coaching/bookings';
import { extractErrorCode } from '../../../api/http/errors';
import type { TextKey, translate as Translate } from '../../../i18n/translate';
import { bookingErrorMessage } from '../page/bookingErrorMessage';

const CREDIT_ERRORS: Record<CreditErrorCode, TextKey> = {
  credit_too_small: 'bookingChanges.checkout.errors.creditTooSmall',
  credit_used: 'bookingChanges.checkout.errors.creditUsed',
  credit_expired: 'bookingChanges.checkout.errors.creditExpired',
};

export const creditErrorMessage = (error: unknown, translate: typeof Translate) => {
  const code = extractErrorCode(error) ?? '';
  return Object.hasOwn(CREDIT_ERRORS, code)
    ? translate(CREDIT_ERRORS[code as CreditErrorCode])
    : bookingErrorMessage(error, translate, translate('bookingChanges.checkout.errors.generic'));
};
