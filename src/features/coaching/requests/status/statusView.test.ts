import type { ProfessionalProfile } from '../../../../api/coaching/professionals';
import type { CoachingRelationship } from '../../../../api/coaching/relationships';
import { translate } from '../../../../i18n/translate';
import { requestFacts } from './requestFacts';
import { type StatusView, statusView } from './statusView';

const request: CoachingRelationship = {
  relationshipId: 'r1',
  professionalId: 'ravi',
  professionalFullName: 'Ravi Rao',
  serviceType: 'fitness',
  status: 'requested',
  stuck: false,
  offeringId: 'o1',
  createdAt: '2026-03-01T12:00:00.000Z',
  feeMissing: false,
};

test.each<[Partial<CoachingRelationship> | null, StatusView]>([
  [null, 'missing'],
  [{ status: 'requested' }, 'waiting'],
  [{ status: 'offered' }, 'waiting'],
  [{ status: 'accepted' }, 'accepted'],
  [{ status: 'awaiting_payment' }, 'accepted'],
  [{ status: 'declined' }, 'declined'],
  [{ status: 'declined', stuck: true }, 'problem'],
  [{ status: 'expired' }, 'ended'],
  [{ status: 'expired', acceptedAt: '2026-03-01' }, 'payWindow'],
  [{ status: 'activation_failed' }, 'problem'],
  [{ status: 'active', paymentId: 'p1' }, 'problem'],
  // Whoever has paid must not read that nothing was charged.
  [{ status: 'active' }, 'settled'],
  [{ status: 'activating', paymentId: 'p1' }, 'settled'],
  [{ status: 'completed' }, 'settled'],
])('%j is shown as %s', (changes, view) =>
  expect(statusView(changes ? { ...request, ...changes } : undefined)).toBe(view),
);

test('the service and its fee are told as far as they are known', () => {
  const profile = (priceCents: number) =>
    ({ offerings: [{ id: 'o1', label: 'Strength', priceCents }] }) as ProfessionalProfile;
  const lineOf = (changes: object, known?: ProfessionalProfile) =>
    requestFacts({ ...request, ...changes }, known, translate).serviceLine;
  expect(lineOf({}, profile(120_000))).toBe('Strength · ₹1,200 + GST');
  expect(lineOf({ serviceName: 'Strength session' }, profile(0))).toBe('Strength session · Free');
  expect(lineOf({ serviceName: 'Strength session' })).toBe('Strength session');
  expect(lineOf({})).toBe('');
  expect(requestFacts(request, profile(0), translate)).toMatchObject({
    name: 'Ravi',
    isFree: true,
    preferredDay: 'Any day',
    sentAt: request.createdAt,
  });
});
