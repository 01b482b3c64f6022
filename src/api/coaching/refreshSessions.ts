import type { QueryClient, QueryKey } from '@tanstack/react-query';
import { invalidateFamilies } from '../cache/saveAndRefresh';
import { BOOKINGS_KEY } from './bookings';
import { AVAILABILITY_KEY } from './professionals';
import { purchaseHistoryQuery } from './purchases';
import { RELATIONSHIP_FAMILIES } from './relationships';
import { CREDITS_KEY } from './sessionCredits';

const FAMILIES: QueryKey[] = [
  ...RELATIONSHIP_FAMILIES,
  BOOKINGS_KEY,
  CREDITS_KEY,
  AVAILABILITY_KEY,
  purchaseHistoryQuery().queryKey,
];

/** After whatever books, pays for, moves or cancels a session, or may have done so. */
export const refreshSessions = (cache: QueryClient) => invalidateFamilies(cache, FAMILIES);
