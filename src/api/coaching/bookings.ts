import { queryOptions } from '@tanstack/react-query';
import { apiClient } from '../http/client';
import { path } from '../http/path';
import type { OfferingServiceType } from './professionals';
import type { SessionCredit } from './sessionCredits';

export type CoachBookingStatus = 'confirmed' | 'cancelled';

export type CoachBooking = {
  id: string;
  professionalId: string;
  professionalFullName: string;
  offeringLabel: string;
  serviceType: OfferingServiceType;
  durationMinutes: number;
  /** In paise, like the tax. */
  priceCents?: number | null;
  gstCents?: number | null;
  /** No money was charged for it. */
  paidByCredit?: boolean;
  scheduledAt: string;
  status: CoachBookingStatus;
  /** A new start that the professional proposes. */
  proposedScheduledAt?: string | null;
  hasSummary: boolean;
  sessionMode?: 'video' | 'phone' | 'in_person' | null;
  joinOpensAt?: string | null;
  endsAt?: string | null;
  meetingLink?: string | null;
  meetingLocation?: string | null;
  cancelledBy?: 'member' | 'coach' | 'admin' | null;
  cancelledAt?: string | null;
  summaryText?: string | null;
  summaryPublishedAt?: string | null;
};

export type NewBooking = { professionalId: string; offeringId: string; scheduledAt: string };

/** Why a booking, a credit booking or a move was refused. */
export type BookingErrorCode =
  | 'slot_unavailable'
  | 'relationship_pending_acceptance'
  | 'relationship_request_required'
  | 'service_not_accepted'
  | 'relationship_declined'
  | 'relationship_completed'
  | 'payment_window_ended'
  | 'payment_retry_required'
  | 'payment_in_progress'
  | 'invalid_slot'
  | 'fee_not_set';

/** What more can be wrong when a credit pays. */
export type CreditErrorCode = 'credit_too_small' | 'credit_used' | 'credit_expired';

/** No credit when nothing was paid. */
export type BookingChange = { credit?: SessionCredit | null };

export type SessionRatingTag = 'clear_guidance' | 'on_time' | 'useful_plan_changes' | 'good_listener';

export type SessionRating = {
  /** 1 to 5. */
  stars: number;
  tags: SessionRatingTag[];
  comment?: string | null;
};

export const fetchCoachBookings = async () =>
  (await apiClient.get<{ items: CoachBooking[] }>('/coaching/bookings')).data.items;

/** The booking with what the professional wrote about the session. */
export const fetchBookingSummary = async (bookingId: string) =>
  (await apiClient.get<CoachBooking>(path`/coaching/bookings/${bookingId}/summary`)).data;

/** Only for offerings that cost nothing; `payments.ts` books the others. */
export const createBooking = async (booking: NewBooking) =>
  (await apiClient.post<CoachBooking>('/coaching/bookings', booking)).data;

export const bookWithCredit = async (booking: NewBooking & { creditId: string }) =>
  (await apiClient.post<CoachBooking>('/coaching/bookings/with-credit', booking)).data;

export const rescheduleBooking = async (bookingId: string, scheduledAt: string) => {
  await apiClient.post(path`/coaching/bookings/${bookingId}/reschedule`, { scheduledAt });
};

export const cancelBooking = async (bookingId: string) =>
  (await apiClient.post<BookingChange>(path`/coaching/bookings/${bookingId}/cancel`)).data;

export const acceptProposal = async (bookingId: string) =>
  (await apiClient.post<CoachBooking>(path`/coaching/bookings/${bookingId}/proposal/accept`)).data;

/** Cancels the session. */
export const declineProposal = async (bookingId: string) =>
  (await apiClient.post<BookingChange>(path`/coaching/bookings/${bookingId}/proposal/decline`)).data;

export const fetchSessionRating = async (bookingId: string) =>
  (await apiClient.get<{ rating?: SessionRating | null }>(path`/coaching/bookings/${bookingId}/rating`)).data
    .rating ?? null;

export const rateSession = async (bookingId: string, rating: SessionRating) =>
  (await apiClient.put<{ rating: SessionRating }>(path`/coaching/bookings/${bookingId}/rating`, rating)).data
    .rating;

/** The list's own key; each booking's summary and rating begin with it. */
export const BOOKINGS_KEY = ['coaching', 'bookings'] as const;

export const bookingsQuery = () => queryOptions({ queryKey: BOOKINGS_KEY, queryFn: fetchCoachBookings });

export const bookingSummaryQuery = (bookingId: string) =>
  queryOptions({
    queryKey: [...BOOKINGS_KEY, bookingId, 'summary'],
    queryFn: () => fetchBookingSummary(bookingId),
  });

export const sessionRatingQuery = (bookingId: string) =>
  queryOptions({
    queryKey: [...BOOKINGS_KEY, bookingId, 'rating'],
    queryFn: () => fetchSessionRating(bookingId),
  });
