import { professionalQuery } from '../../../api/coaching/professionals';

const FRESH_MS = 300_000;

/** A profile for its name and fees alone: these change rarely. */
export const listedProfileQuery = (professionalId: string) => ({
  ...professionalQuery(professionalId),
  staleTime: FRESH_MS,
});
