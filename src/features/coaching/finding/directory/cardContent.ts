import type { ProfessionalSummary } from '../../../../api/coaching/professionals';
import type { CoachingRelationship } from '../../../../api/coaching/relationships';
import type { translate as Translate } from '../../../../i18n/translate';
import { formatRupees } from '../../../../lib/money';
import { isLive } from '../../page/isLive';

/** What a card offers beside the profile: where the member's request stands, or a new one; null for neither. */
export const secondAction = (
  { id, startingPriceCents }: Pick<ProfessionalSummary, 'id' | 'startingPriceCents'>,
  relationships: readonly CoachingRelationship[] = [],
): CoachingRelationship | 'request' | null => {
  const current = relationships.find((each) => each.professionalId === id && isLive(each));
  return current ?? (startingPriceCents === null ? null : 'request');
};

/** What somebody does, how long already, and from what price on. */
export const metaLine = (
  { specializationTags, verifiedServices, yearsExperience, startingPriceCents }: ProfessionalSummary,
  translate: typeof Translate,
) => {
  const services = verifiedServices.map((service) =>
    translate(`ui.coaching.coachDiscovery.${service === 'fitness' ? 'fitness' : 'nutrition'}`),
  );
  return [
    specializationTags[0] ?? services.join(' & '),
    yearsExperience === null
      ? null
      : translate('ui.coaching.coachDiscovery.yearsShort', { count: yearsExperience }),
    startingPriceCents === null
      ? translate('ui.coaching.coachDiscovery.notBookable')
      : translate('ui.coaching.coachDiscovery.feeFrom', { price: formatRupees(startingPriceCents) }),
  ]
    .filter(Boolean)
    .join(' · ');
};
