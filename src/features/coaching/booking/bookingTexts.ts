import type { CreditErrorCode } from '../../../api/coaching/bookings';
import type { OfferingServiceType, ProfessionalOffering } from '../../../api/coaching/professionals';
import { extractErrorCode } from '../../../api/http/errors';
import type { TextKey, translate as Translate } from '../../../i18n/translate';
import { formatRupees } from '../../../lib/money';
import { bookingErrorMessage } from '../flow/bookingErrorMessage';

const NAMES: Record<OfferingServiceType, TextKey> = {
  fitness: 'ui.coaching.bookingServiceSelection.fitnessCoaching',
  nutrition: 'ui.coaching.bookingServiceSelection.nutritionSession',
  combined: 'ui.coaching.bookingServiceSelection.combinedSession',
};

export const serviceTitle = (
  { label, serviceType, durationMinutes }: ProfessionalOffering,
  translate: typeof Translate,
) =>
  translate('ui.coaching.bookingServiceSelection.offeringTitle', {
    service: label || translate(NAMES[serviceType ?? 'combined']),
    minutes: durationMinutes,
  });

/** ₹1,200 + ₹216 GST = ₹1,416 */
export const priceLine = (
  { priceCents, gstCents, totalCents }: ProfessionalOffering,
  translate: typeof Translate,
) =>
  priceCents
    ? translate('ui.coaching.bookingServiceSelection.priceBreakdown', {
        price: formatRupees(priceCents),
        gst: formatRupees(gstCents),
        total: formatRupees(totalCents),
      })
    : translate('ui.coaching.bookingServiceSelection.free');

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
