import type { ProfessionalFilters, ProfessionalSummary } from '../../../src/api/coaching/professionals';
import { searchFor } from '../../../src/lib/searchFor';
import { PROFESSIONALS } from '../../content/professionalList';
import type { Professional } from '../../content/professionals/professional';
import { servicesOf, startingPrice } from './offerings';
import { photoVersionOf } from './photos';

export const toSummary = (professional: Professional): ProfessionalSummary => ({
  id: professional.id,
  fullName: professional.fullName,
  photoVersion: photoVersionOf(professional),
  level: professional.level === null ? null : { name: professional.level },
  specializationTags: professional.specializationTags,
  verifiedServices: professional.verifiedServices,
  yearsExperience: professional.yearsExperience,
  startingPriceCents: startingPrice(professional.offerings),
  languages: professional.languages,
});

const last = Number.POSITIVE_INFINITY;

export const findProfessionals = ({
  search = '',
  serviceType,
  sort,
  gender,
  language,
}: ProfessionalFilters) => {
  const isFound = searchFor(search);
  const found = PROFESSIONALS.filter(
    (each) =>
      isFound(each.fullName, ...each.specializationTags, ...each.verifiedServices) &&
      (!serviceType || servicesOf(serviceType).every((service) => each.verifiedServices.includes(service))) &&
      (!gender || each.gender === gender) &&
      (!language || each.languages.includes(language)),
  ).map(toSummary);
  const place = ({ startingPriceCents, yearsExperience }: ProfessionalSummary) =>
    sort === 'price' ? (startingPriceCents ?? last) : yearsExperience === null ? last : -yearsExperience;
  return found.sort((one, other) => (place(one) === place(other) ? 0 : place(one) - place(other)));
};
