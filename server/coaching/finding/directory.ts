import type {
  ProfessionalFilters,
  ProfessionalSummary,
  ServiceType,
} from '../../../src/api/coaching/professionals';
import { createSearchMatcher } from '../../../src/lib/createSearchMatcher';
import { SPOKEN_LANGUAGES } from '../../../src/lib/spokenLanguages';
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

/** What members call those who offer a service. */
const CALLED: Record<ServiceType, string[]> = {
  fitness: ['Fitness coach', 'Personal trainer'],
  nutrition: ['Nutrition coach', 'Nutritionist', 'Dietitian', 'Dietician'],
};

const wordsFor = ({ fullName, specializationTags, verifiedServices, languages }: Professional) => [
  fullName,
  ...specializationTags,
  ...verifiedServices.flatMap((service) => CALLED[service]),
  ...SPOKEN_LANGUAGES.filter(({ code }) => languages.includes(code)).flatMap(({ english, native }) => [
    english,
    native,
  ]),
];

const last = Number.POSITIVE_INFINITY;

export const findProfessionals = ({
  search = '',
  serviceType,
  sort,
  gender,
  language,
}: ProfessionalFilters) => {
  const isFound = createSearchMatcher(search);
  const found = PROFESSIONALS.filter(
    (each) =>
      isFound(...wordsFor(each)) &&
      (!serviceType || servicesOf(serviceType).every((service) => each.verifiedServices.includes(service))) &&
      (!gender || each.gender === gender) &&
      (!language || each.languages.includes(language)),
  ).map(toSummary);
  const place = ({ startingPriceCents, yearsExperience }: ProfessionalSummary) =>
    sort === 'price' ? (startingPriceCents ?? last) : yearsExperience === null ? last : -yearsExperience;
  return found.sort((one, other) => (place(one) === place(other) ? 0 : place(one) - place(other)));
};
