import { queryOptions } from '@tanstack/react-query';
import type { LanguageCode } from '../../i18n/translate';
import { apiClient } from '../http/client';
import { path } from '../http/path';
import { LONG_TIMEOUT } from '../http/timeouts';

export type ServiceType = 'fitness' | 'nutrition';
export type OfferingServiceType = ServiceType | 'combined';

export type ProfessionalSummary = {
  id: string;
  fullName: string;
  /** Changes with the photo; none without one. */
  photoVersion?: string | null;
  level?: { name: string } | null;
  specializationTags: string[];
  verifiedServices: ServiceType[];
  yearsExperience: number | null;
  /** The lowest fee before tax, in paise; null when nothing can be booked. */
  startingPriceCents: number | null;
  languages: LanguageCode[];
};

/** Amounts in paise. */
export type ProfessionalOffering = {
  id: string;
  label?: string | null;
  serviceType?: OfferingServiceType | null;
  durationMinutes: number;
  /** Before tax; 0 for a free session. */
  priceCents: number;
  gstCents: number;
  totalCents: number;
};

export type Certification = {
  name: string | null;
  serviceType: ServiceType;
  issuedBy: string;
  year: number | null;
  validUntil?: string | null;
};

/** Why the member can't book now, with the payment or the request that stands in the way. */
export type BookingBlock = {
  reason:
    | 'payment_in_progress'
    | 'payment_retry'
    | 'awaiting_coach'
    | 'request_needed'
    | 'fee_missing'
    // The one who has blocked the other: nor can the professional be asked for anything.
    | 'blocked_by_member'
    | 'blocked_by_professional'
    // Only for whoever isn't a client yet.
    | 'client_list_full';
  paymentId?: string | null;
  relationshipId?: string | null;
};

export type ProfessionalProfile = ProfessionalSummary & {
  publicId: string;
  certifications: Certification[];
  acceptingNewClients: boolean;
  totalClients: number;
  pastSessions: number;
  bio: string;
  joinedAt: string;
  /** The free starts of the coming days. */
  openTimes: { date: string; times: string[]; closed: boolean }[];
  offerings: ProfessionalOffering[];
  /** Every offering when absent. */
  bookableOfferingIds?: string[] | null;
  bookingBlock?: BookingBlock | null;
};

export type CoachAvailability = {
  slots: { time: string; available: boolean }[];
  /** The professional doesn't work that day. */
  closed: boolean;
};

export type ProfessionalSort = 'experience' | 'price';

export type ProfessionalFilters = {
  search?: string;
  serviceType?: OfferingServiceType;
  sort?: ProfessionalSort;
  gender?: 'male' | 'female';
  language?: LanguageCode;
};

/** What the directory's controls stand on, "all" and "any" included. */
export type DirectoryChoice = {
  service: OfferingServiceType | 'all';
  sort: ProfessionalSort;
  search: string;
  gender: 'male' | 'female' | 'any';
  language: LanguageCode | 'any';
};

export const discoverCoaches = async (filters: ProfessionalFilters) =>
  (await apiClient.get<{ items: ProfessionalSummary[] }>('/coaching/professionals', { params: filters }))
    .data;

export const fetchCoachProfile = async (professionalId: string) =>
  (await apiClient.get<ProfessionalProfile>(path`/coaching/professionals/${professionalId}`)).data;

/** The picture is a data URI. */
export const fetchCoachPhoto = async (professionalId: string) =>
  (
    await apiClient.get<{ photo?: { imageData: string } | null }>(
      path`/coaching/professionals/${professionalId}/photo`,
      LONG_TIMEOUT,
    )
  ).data.photo ?? null;

export const fetchCoachAvailability = async (professionalId: string, date: string) =>
  (
    await apiClient.get<CoachAvailability>(path`/coaching/professionals/${professionalId}/availability`, {
      params: { date },
    })
  ).data;

export const professionalsQuery = ({ service, sort, search, gender, language }: DirectoryChoice) =>
  queryOptions({
    queryKey: ['coaching', 'professionals', service, sort, search, gender, language],
    queryFn: () =>
      discoverCoaches({
        serviceType: service === 'all' ? undefined : service,
        search: search.trim() || undefined,
        sort,
        gender: gender === 'any' ? undefined : gender,
        language: language === 'any' ? undefined : language,
      }),
  });

export const professionalSearchQuery = (text: string) =>
  queryOptions({
    queryKey: ['search', 'professionals', text.trim().toLowerCase()],
    queryFn: () => discoverCoaches({ search: text.trim() }),
    retry: false,
  });

/** Of all profiles. */
export const PROFESSIONAL_KEY = ['coaching', 'professional'] as const;

export const professionalQuery = (professionalId: string) =>
  queryOptions({
    queryKey: [...PROFESSIONAL_KEY, professionalId],
    queryFn: () => fetchCoachProfile(professionalId),
  });

export const professionalPhotoQuery = (professionalId: string, photoVersion?: string | null) =>
  queryOptions({
    queryKey: ['coaching', 'professionalPhoto', professionalId, photoVersion],
    queryFn: () => fetchCoachPhoto(professionalId),
    enabled: Boolean(photoVersion),
    // A new photo has a new version, and so a new key.
    staleTime: Number.POSITIVE_INFINITY,
  });

/** Of all professionals and days. */
export const AVAILABILITY_KEY = ['coaching', 'availability'] as const;

export const availabilityQuery = (professionalId: string, date: string) =>
  queryOptions({
    queryKey: [...AVAILABILITY_KEY, professionalId, date],
    queryFn: () => fetchCoachAvailability(professionalId, date),
  });
