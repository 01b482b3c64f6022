import { queryOptions } from '@tanstack/react-query';
import { apiClient } from '../http/client';

/** Amounts in paise. */
export type Purchase = {
  /** The payment's id, by which a session credit names its source. */
  id: string;
  /** "booking" for a session with a professional. */
  purpose: string;
  itemName?: string | null;
  amountCents: number;
  createdAt: string;
  couponCode?: string | null;
  /** Paid, but the booking didn't come about. */
  activationFailed: boolean;
  refund?: {
    status: 'pending' | 'processed' | 'failed';
    refundedCents: number;
    requestedAt: string;
    processedAt?: string | null;
    isPartial: boolean;
  } | null;
};

export const fetchPurchaseHistory = async () => (await apiClient.get<Purchase[]>('/checkout/purchases')).data;

export const purchaseHistoryQuery = () =>
  queryOptions({ queryKey: ['purchaseHistory'], queryFn: fetchPurchaseHistory });
