import type { Purchase } from '../../../api/coaching/purchases';
import { moneyTimeline, refundsInProgress } from './moneyTimeline';

type Refund = NonNullable<Purchase['refund']>;

const purchase = (id: string, day: number, refund?: Partial<Refund>): Purchase => ({
  id,
  purpose: 'booking',
  amountCents: 1000,
  createdAt: `2026-12-${day}`,
  activationFailed: false,
  refund: refund && {
    status: 'pending',
    refundedCents: 1000,
    requestedAt: '2026-12-18',
    isPartial: false,
    ...refund,
  },
});

test('charges and refunds stand where their money moved, newest first', () => {
  const purchases = [
    purchase('a', 12, { status: 'processed', processedAt: '2026-12-20' }),
    purchase('b', 15),
    purchase('c', 18, {}),
    purchase('d', 11, { status: 'under review' as Refund['status'], requestedAt: '2026-12-13' }),
  ];
  expect(moneyTimeline(purchases).map(({ key }) => key)).toEqual([
    'refund:a',
    'charge:c',
    'refund:c',
    'charge:b',
    'refund:d',
    'charge:a',
    'charge:d',
  ]);
  expect(refundsInProgress(purchases).map(({ id }) => id)).toEqual(['c', 'd']);
});
