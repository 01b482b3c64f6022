import type { Purchase } from '../../../api/coaching/purchases';

export type RefundStatus = 'pending' | 'processed' | 'failed';

export type MoneyTimelineEntry = {
  key: string;
  at: string;
  amountCents: number;
  purchase: Purchase;
} & ({ kind: 'charge' } | { kind: 'refund'; refundStatus: RefundStatus });

/** A status that this app doesn't know is one on its way. */
export const asRefundStatus = (status: string | undefined): RefundStatus =>
  status === 'processed' || status === 'failed' ? status : 'pending';

/** Every charge and every refund, newest first. A refund made with its charge stands below it. */
export const moneyTimeline = (purchases: readonly Purchase[]): MoneyTimelineEntry[] =>
  purchases
    .flatMap((purchase): MoneyTimelineEntry[] => {
      const { id, createdAt, amountCents, refund } = purchase;
      const charge = { kind: 'charge', key: `charge:${id}`, at: createdAt, amountCents, purchase } as const;
      if (!refund) return [charge];
      return [
        charge,
        {
          kind: 'refund',
          key: `refund:${id}`,
          at: refund.processedAt ?? refund.requestedAt,
          amountCents: refund.refundedCents,
          purchase,
          refundStatus: asRefundStatus(refund.status),
        },
      ];
    })
    .sort((one, other) => other.at.localeCompare(one.at));

export const refundsInProgress = (purchases: readonly Purchase[]) =>
  purchases.filter(({ refund }) => refund && asRefundStatus(refund.status) === 'pending');
