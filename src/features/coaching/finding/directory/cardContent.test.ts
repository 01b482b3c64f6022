import type { ProfessionalSummary } from '../../../../api/coaching/professionals';
import type {
  CoachingRelationship,
  CoachingRelationshipStatus,
} from '../../../../api/coaching/relationships';
import { translate } from '../../../../i18n/translate';
import { metaLine, secondAction } from './cardContent';

const ravi: ProfessionalSummary = {
  id: 'ravi',
  fullName: 'Ravi Rao',
  specializationTags: ['Strength', 'Running'],
  verifiedServices: ['fitness'],
  yearsExperience: 9,
  startingPriceCents: 120_000,
  languages: ['en'],
};

test.each<[Partial<ProfessionalSummary>, string]>([
  [{}, 'Strength · 9 yrs · from ₹1,200 + GST'],
  [
    { specializationTags: [], verifiedServices: ['fitness', 'nutrition'], yearsExperience: 0 },
    'Fitness & Nutrition · 0 yrs · from ₹1,200 + GST',
  ],
  [{ specializationTags: [], verifiedServices: [], startingPriceCents: 0 }, '9 yrs · from ₹0 + GST'],
  [{ yearsExperience: null, startingPriceCents: null }, 'Strength · Not bookable yet'],
])('with %j a card says "%s"', (changes, line) =>
  expect(metaLine({ ...ravi, ...changes }, translate)).toBe(line),
);

test.each<[CoachingRelationshipStatus[], number | null, string | null]>([
  [['requested'], 100, 'requested'],
  [['expired', 'active', 'requested'], 100, 'active'],
  [['declined', 'expired', 'completed', 'ended'], 100, 'request'],
  [['declined'], null, null],
  [['accepted'], null, 'accepted'],
])('relationships %j at a price of %s lead to %s', (statuses, startingPriceCents, expected) => {
  const relationships = statuses.map(
    (status) => ({ professionalId: 'ravi', status }) as CoachingRelationship,
  );
  const action = secondAction({ ...ravi, startingPriceCents }, relationships);
  expect(action && typeof action === 'object' ? action.status : action).toBe(expected);
});
