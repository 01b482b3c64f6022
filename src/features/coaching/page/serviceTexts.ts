import type { OfferingServiceType, ProfessionalOffering } from '../../../api/coaching/professionals';
import type { TextKey, translate as Translate } from '../../../i18n/translate';
import { formatRupees } from '../../../lib/money';

const NAMES: Record<OfferingServiceType, TextKey> = {
  fitness: 'ui.coaching.bookingServiceSelection.fitnessCoaching',
  nutrition: 'ui.coaching.bookingServiceSelection.nutritionSession',
  combined: 'ui.coaching.bookingServiceSelection.combinedSession',
};

export const serviceName = ({ label, serviceType }: ProfessionalOffering, translate: typeof Translate) =>
  label || translate(NAMES[serviceType ?? 'combined']);

/** Before tax. */
export const feeOf = ({ priceCents }: ProfessionalOffering, translate: typeof Translate) =>
  formatRupees(priceCents, { free: translate('ui.coaching.bookingServiceSelection.free') });

/** ₹1,200 + ₹216 GST = ₹1,416 */
export const priceLine = (offering: ProfessionalOffering, translate: typeof Translate) =>
  offering.priceCents
    ? translate('ui.coaching.bookingServiceSelection.priceBreakdown', {
        price: formatRupees(offering.priceCents),
        gst: formatRupees(offering.gstCents),
        total: formatRupees(offering.totalCents),
      })
    : feeOf(offering, translate);
