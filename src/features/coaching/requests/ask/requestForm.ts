import type {
  OfferingServiceType,
  ProfessionalOffering,
  ProfessionalProfile,
} from '../../../../api/coaching/professionals';
import type { translate as Translate } from '../../../../i18n/translate';
import { priceLine } from '../../page/serviceTexts';

/** What the chosen service will cost in all, if the professional accepts. */
export const costLine = (offering: ProfessionalOffering | undefined, translate: typeof Translate) =>
  offering?.priceCents ? priceLine(offering, translate) : translate('ui.coaching.requestCoach.gstOnTop');

/** An offering that names no service is asked for in each one that the professional is verified for. */
export const servicesToAsk = (
  offering: ProfessionalOffering | undefined,
  { verifiedServices }: Pick<ProfessionalProfile, 'verifiedServices'>,
): OfferingServiceType[] => {
  if (!offering) return [];
  return offering.serviceType ? [offering.serviceType] : verifiedServices;
};
