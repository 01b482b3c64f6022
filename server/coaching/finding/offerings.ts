import type {
  OfferingServiceType,
  ProfessionalOffering,
  ServiceType,
} from '../../../src/api/coaching/professionals';
import type { Offering, Professional } from '../../content/professionals/professional';

const GST_PERCENT = 18;

/** The services that a session needs the professional's word for. */
export const servicesOf = (serviceType: OfferingServiceType): ServiceType[] =>
  serviceType === 'combined' ? ['fitness', 'nutrition'] : [serviceType];

const NAMES: Record<OfferingServiceType, string> = {
  fitness: 'Fitness coaching',
  nutrition: 'Nutrition session',
  combined: 'Combined session',
};

export const nameOf = ({ label, serviceType }: Offering) => label ?? NAMES[serviceType];

export const taxOn = (priceCents: number) => Math.round((priceCents * GST_PERCENT) / 100);

/** With the tax, in whole paise: what a member pays is worked out here and nowhere else. */
export const priced = ({
  id,
  label,
  serviceType,
  durationMinutes,
  priceCents,
}: Offering): ProfessionalOffering => {
  const gstCents = taxOn(priceCents);
  return { id, label, serviceType, durationMinutes, priceCents, gstCents, totalCents: priceCents + gstCents };
};

const cheapest = (offerings: Offering[]): Offering | undefined =>
  offerings.toSorted((one, other) => one.priceCents - other.priceCents)[0];

/** From what price on somebody works: a free first call says nothing about it. */
export const startingPrice = (offerings: Offering[]) =>
  (cheapest(offerings.filter(({ priceCents }) => priceCents > 0)) ?? cheapest(offerings))?.priceCents ?? null;

export const cheapestFor = ({ offerings }: Professional, service: ServiceType) =>
  cheapest(offerings.filter(({ serviceType }) => serviceType === service));
