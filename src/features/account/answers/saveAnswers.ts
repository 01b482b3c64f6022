import type { QueryClient, QueryKey } from '@tanstack/react-query';
import { consentsQuery } from '../../../api/account/consents';
import { saveAndRefresh } from '../../../api/cache/saveAndRefresh';
import { UNDER_HEALTH_CONSENT } from '../underHealthConsent';

/** The answers and what the server works out from them. */
const FOLLOWING: QueryKey[] = [
  // Reporting something about one's health gives the consent to its use.
  consentsQuery().queryKey,
  ...UNDER_HEALTH_CONSENT,
];

/** A workout that still loads a reported knee, or a meal with the allergen just named, must not stay on the phone. */
export const saveAnswers = <Saved>(cache: QueryClient, save: () => Promise<Saved>) =>
  saveAndRefresh(cache, FOLLOWING, save);
