import { queryOptions } from '@tanstack/react-query';
import { appConfig } from '../../platform/appConfig';
import { apiClient } from '../http/client';
import { path } from '../http/path';
import { LONG_TIMEOUT } from '../http/timeouts';
import type { CoachBooking } from './bookings';

export type PaymentOrderRequest = {
  purpose: 'booking';
  /** The offering's id. */
  referenceId: string;
  couponCode?: string;
  scheduledAt?: string;
};

/** What the provider's checkout page is opened with. */
export type PaymentOrder = {
  orderId: string;
  keyId: string;
  amountCents: number;
  currency: string;
  name: string;
  description: string;
  /** The server's own id of the payment; the others are the provider's. */
  paymentId: string;
};

/** As the checkout page hands it back, to be checked by the server. */
export type CheckoutResult = {
  razorpayOrderId: string;
  razorpayPaymentId: string;
  razorpaySignature: string;
};

/** Without a booking the server is still making it. */
export type PaidBooking = { booking?: CoachBooking | null };

/** The offering that was paid for. */
export type PaymentStatus = { referenceId: string; offeringLabel: string; durationMinutes: number };

/** What the checkout's page loads: the provider's own, or the stand-in of the server. */
export const checkoutScriptUrl = () =>
  appConfig.checkoutScriptUrl || `${appConfig.apiUrl || '/api'}/checkout-stand-in/checkout.js`;

export const fetchPaymentsConfig = async () =>
  (await apiClient.get<{ configured: boolean }>('/payments/config')).data;

/** Moves no money: whoever gets no answer asks again, and the server gives the same order. */
export const createRazorpayOrder = async (request: PaymentOrderRequest) =>
  (
    await apiClient.post<PaymentOrder>('/payments/razorpay/orders', request, {
      ...LONG_TIMEOUT,
      changesNothing: true,
    })
  ).data;

export const verifyRazorpayPayment = async (result: CheckoutResult) =>
  (await apiClient.post<PaidBooking>('/payments/razorpay/verify', result, LONG_TIMEOUT)).data;

export const fetchPaymentStatus = async (paymentId: string) =>
  (await apiClient.get<PaymentStatus>(path`/payments/${paymentId}`)).data;

/** Books what was paid for: at a new time, or at the one chosen when paying. */
export const retryPaymentActivation = async (paymentId: string, scheduledAt?: string) =>
  (
    await apiClient.post<PaidBooking>(
      path`/payments/${paymentId}/retry-activation`,
      scheduledAt ? { scheduledAt } : {},
      LONG_TIMEOUT,
    )
  ).data;

export const paymentsConfigQuery = () =>
  queryOptions({ queryKey: ['payments', 'config'], queryFn: fetchPaymentsConfig, staleTime: 600_000 });

export const paymentQuery = (paymentId: string) =>
  queryOptions({ queryKey: ['payment', paymentId], queryFn: () => fetchPaymentStatus(paymentId) });
