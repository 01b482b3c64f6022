import type { BookingBlock, ProfessionalOffering } from '../../../api/coaching/professionals';
import type { SessionCredit } from '../../../api/coaching/sessionCredits';
import { bookingView, chosenService, leftOnCredit, listedServices, offeredCredit } from './bookingChoices';

const service = (id: string, priceCents = 100_000): ProfessionalOffering => ({
  id,
  durationMinutes: 45,
  priceCents,
  gstCents: priceCents * 0.18,
  totalCents: priceCents * 1.18,
});
const offerings = [service('strength'), service('call', 0)];

test.each<[BookingBlock | null, string]>([
  [null, 'form'],
  [{ reason: 'payment_retry', paymentId: 'p1' }, 'paid'],
  [{ reason: 'payment_retry' }, 'form'],
  [{ reason: 'payment_in_progress' }, 'inProgress'],
  [{ reason: 'awaiting_coach' }, 'waiting'],
  [{ reason: 'request_needed' }, 'ask'],
  [{ reason: 'fee_missing' }, 'unavailable'],
])('with %j the page shows "%s"', (bookingBlock, kind) => {
  expect(bookingView({ offerings, bookingBlock }, false).kind).toBe(kind);
  // What is paid for can always get its time.
  expect(bookingView({ offerings, bookingBlock }, true).kind).toBe('form');
});

test.each(['blocked_by_member', 'blocked_by_professional', 'client_list_full'] as const)(
  'no form is offered for what would be refused: %s',
  (reason) => {
    const profile = { offerings, bookingBlock: { reason } };
    expect([bookingView(profile, false).kind, bookingView(profile, true).kind]).toEqual([
      'noRequest',
      'noRequest',
    ]);
  },
);

test('nobody is asked to ask a professional who offers nothing', () =>
  expect(bookingView({ offerings: [], bookingBlock: { reason: 'request_needed' } }, false).kind).toBe(
    'unavailable',
  ));

test('only what can be booked is listed, and a single service needs no choice', () => {
  const ids = (listed: ProfessionalOffering[]) => listed.map(({ id }) => id);
  expect(ids(listedServices({ offerings }, undefined, false))).toEqual(['strength', 'call']);
  const some = listedServices({ offerings, bookableOfferingIds: ['call'] }, undefined, false);
  expect(chosenService(some, 'strength')?.id).toBe('call');
  expect(chosenService(offerings, 'elsewhere')).toBeUndefined();
  expect(chosenService(offerings, 'strength')?.id).toBe('strength');
  const paidFor = { referenceId: 'strength', offeringLabel: 'Strength', durationMinutes: 45 };
  expect(ids(listedServices({ offerings, bookableOfferingIds: [] }, paidFor, true))).toEqual(['strength']);
});

test('the credit that expires first is offered, unless it is too small and from another service', () => {
  const credit = (id: string, amountCents: number, expiresAt: string, offeringId = 'yoga') =>
    ({ id, amountCents, expiresAt, source: { offeringId } }) as SessionCredit;
  const credits = [
    credit('late', 118_000, '2026-09-01'),
    credit('soon', 200_000, '2026-08-01'),
    credit('small', 50_000, '2026-07-01'),
  ];
  expect(offeredCredit(credits, offerings[0])?.id).toBe('soon');
  expect(offeredCredit([credits[0]!, credits[2]!], offerings[0])?.id).toBe('late');
  const withCoupon = credit('withCoupon', 60_000, '2026-07-01', 'strength');
  expect(offeredCredit([...credits, withCoupon], offerings[0])?.id).toBe('withCoupon');
  const sameDay = credit('sameDay', 150_000, '2026-08-01');
  expect(offeredCredit([...credits, sameDay], offerings[0])?.id).toBe('sameDay');
  // Its price has fallen since: what was paid then is still what the credit is worth.
  const dear = credit('dear', 200_000, '2026-08-01', 'strength');
  expect([leftOnCredit(dear, offerings[0]!), leftOnCredit(credits[1]!, offerings[0]!)]).toEqual([0, 82_000]);
  expect(offeredCredit(credits, offerings[1])).toBeUndefined();
  expect(offeredCredit(credits, undefined)).toBeUndefined();
});
