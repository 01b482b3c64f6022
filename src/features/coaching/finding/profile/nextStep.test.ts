import type { ProfessionalOffering } from '../../../../api/coaching/professionals';
import type { CoachingRelationship } from '../../../../api/coaching/relationships';
import { resetClock, setNow } from '../../../../platform/clock.fake';
import { governingRelationship, nextStep } from './nextStep';

beforeEach(() => setNow('2026-03-04T12:00:00.000Z'));
afterEach(resetClock);

const relationship = (changes: Partial<CoachingRelationship>): CoachingRelationship => ({
  relationshipId: 'r1',
  professionalId: 'ravi',
  professionalFullName: 'Ravi Rao',
  serviceType: 'fitness',
  status: 'requested',
  stuck: false,
  createdAt: '2026-03-01T12:00:00.000Z',
  feeMissing: false,
  ...changes,
});

test.each<[Partial<CoachingRelationship>[], string | undefined]>([
  [[{ status: 'requested' }, { status: 'active' }], 'active'],
  [[{ status: 'activation_failed' }, { status: 'requested' }], 'requested'],
  [[{ status: 'awaiting_payment' }, { status: 'accepted' }], 'accepted'],
  [[{ status: 'declined' }, { status: 'ended' }, { status: 'completed' }, { status: 'expired' }], undefined],
  [[{ status: 'active', professionalId: 'neha' }], undefined],
])('of %j the furthest one is %s', (relationships, status) =>
  expect(governingRelationship(relationships.map(relationship), 'ravi')?.status).toBe(status),
);

test.each<[Partial<CoachingRelationship> | null, number, string, object | undefined, boolean]>([
  [null, 0, 'RequestGuidance', undefined, false],
  [null, 1, 'RequestCoach', { professionalId: 'ravi' }, false],
  [{ status: 'active' }, 1, 'BookingServiceSelection', { professionalId: 'ravi' }, false],
  [{ status: 'active' }, 0, 'BookingServiceSelection', { professionalId: 'ravi' }, true],
  [
    { status: 'accepted', offeringId: 'o1', preferredDate: '2026-03-04' },
    1,
    'BookingServiceSelection',
    { professionalId: 'ravi', offeringId: 'o1', preferredDate: '2026-03-04' },
    false,
  ],
  [
    { status: 'awaiting_payment', preferredDate: '2026-03-03' },
    1,
    'BookingServiceSelection',
    { professionalId: 'ravi' },
    false,
  ],
  [{ status: 'active', paymentId: 'p1' }, 1, 'RequestStatus', { relationshipId: 'r1' }, false],
  [{ status: 'requested' }, 1, 'RequestStatus', { relationshipId: 'r1' }, false],
  [{ status: 'activating' }, 1, 'ProfessionalRelationship', undefined, false],
  [{ status: 'activating', stuck: true }, 1, 'RequestStatus', { relationshipId: 'r1' }, false],
  [{ status: 'activation_failed' }, 1, 'RequestStatus', { relationshipId: 'r1' }, false],
])('%j with %i services leads to %s', (changes, count, route, params, disabled) => {
  const offerings = Array<ProfessionalOffering>(count).fill({} as ProfessionalOffering);
  const step = nextStep({ id: 'ravi', offerings }, changes ? relationship(changes) : undefined);
  expect([step.route, step.params, step.disabled ?? false]).toEqual([route, params, disabled]);
});

test('nobody is sent to a payment for what is free', () => {
  const service = (priceCents: number) => [{ id: 'o1', priceCents }] as ProfessionalOffering[];
  const labelOf = (priceCents: number) =>
    nextStep(
      { id: 'ravi', offerings: service(priceCents) },
      relationship({ status: 'accepted', offeringId: 'o1' }),
    ).label;
  expect([labelOf(0), labelOf(100)]).toEqual([
    'ui.coaching.requestStatus.pickTime',
    'coaching.relationship.continueToPayment',
  ]);
});
