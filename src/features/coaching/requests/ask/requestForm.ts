import type {
  OfferingServiceType,
  ProfessionalOffering,
  ProfessionalProfile,
} from '../../../../api/coaching/professionals';
import type { TextKey, translate as Translate } from '../../../../i18n/translate';
import { formatRupees } from '../../../../lib/money';

const SERVICES: Record<OfferingServiceType, TextKey> = {
  fitness: 'ui.coaching.requestCoach.fitnessCoaching',
  nutrition: 'ui.coaching.requestCoach.nutritionSession',
  combined: 'ui.coaching.requestCoach.combinedSession',
};

export const serviceLabel = ({ label, serviceType }: ProfessionalOffering, translate: typeof Translate) =>
  label || translate(SERVICES[serviceType ?? 'combined']);

export const feeOf = ({ priceCents }: ProfessionalOffering, translate: typeof Translate) =>
  formatRupees(priceCents, { free: translate('coaching.request.free') });

/** What the chosen service will cost in all, if the professional accepts. */
export const costLine = (offering: ProfessionalOffering | undefined, translate: typeof Translate) =>
  offering?.priceCents
    ? translate('coaching.request.fee', {
        fee: formatRupees(offering.priceCents),
        gst: formatRupees(offering.gstCents),
        total: formatRupees(offering.totalCents),
      })
    : translate('ui.coaching.requestCoach.gstOnTop');

/** An offering that names no service is asked for in each one that the professional is verified for. */
export const servicesToAsk = (
  offering: ProfessionalOffering | undefined,
  { verifiedServices }: Pick<ProfessionalProfile, 'verifiedServices'>,
): OfferingServiceType[] => {
  if (!offering) return [];
  return offering.serviceType ? [offering.serviceType] : verifiedServices;
};
