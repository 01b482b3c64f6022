import type { ProfessionalOffering, ProfessionalProfile } from '../../../../api/coaching/professionals';
import type { CoachingRelationship } from '../../../../api/coaching/relationships';
import type { translate as Translate } from '../../../../i18n/translate';
import { formatPreferredDay } from '../../../../lib/coaching/bookingDays';
import { firstName } from '../../../../lib/firstName';
import { formatRupees } from '../../../../lib/money';

const feeText = ({ priceCents }: ProfessionalOffering, translate: typeof Translate) =>
  priceCents === 0
    ? translate('ui.coaching.requestStatus.free')
    : translate('ui.coaching.requestStatus.feePlusGst', { price: formatRupees(priceCents) });

/** What all views of a request say about it. Without the profile, everything about its fee is left out. */
export const requestFacts = (
  request: CoachingRelationship,
  profile: ProfessionalProfile | undefined,
  translate: typeof Translate,
) => {
  const { professionalFullName, serviceName, offeringId, preferredDate, requestedAt, createdAt } = request;
  const offering = profile?.offerings.find(({ id }) => id === offeringId);
  const fee = offering && feeText(offering, translate);
  const service = serviceName || offering?.label;
  return {
    request,
    name: firstName(professionalFullName),
    offering,
    fee,
    level: profile?.level?.name,
    service,
    serviceLine: [service, fee].filter(Boolean).join(' · '),
    preferredDay: preferredDate
      ? formatPreferredDay(preferredDate)
      : translate('ui.coaching.requestStatus.anyDay'),
    sentAt: requestedAt ?? createdAt,
    isFree: offering?.priceCents === 0,
    isBlocked: profile?.bookingBlock?.reason === 'blocked_by_member',
  };
};

export type RequestFacts = ReturnType<typeof requestFacts>;
