import { useMutation, useQueryClient } from '@tanstack/react-query';
import { type Consent, consentsQuery, updateConsent } from '../../../api/account/consents';
import { invalidateFamilies } from '../../../api/cache/saveAndRefresh';
import { isRefusal } from '../../../api/http/errors';
import { UNDER_HEALTH_CONSENT } from '../underHealthConsent';

/** Gives or withdraws a consent. Nothing that rested on health data may stay on the phone after a withdrawal. */
export const useConsentChange = () => {
  const cache = useQueryClient();
  const { queryKey } = consentsQuery();
  return useMutation({
    mutationFn: (change: Pick<Consent, 'type' | 'granted'>) => updateConsent(change),
    onSuccess: (saved) => {
      cache.setQueryData(queryKey, (list) => list?.map((each) => (each.type === saved.type ? saved : each)));
    },
    onSettled: (_, failure, { type }) => {
      if (failure && isRefusal(failure)) return;
      // Also where only the answer was lost.
      if (failure) void cache.invalidateQueries({ queryKey });
      if (type === 'health_data_processing') void invalidateFamilies(cache, UNDER_HEALTH_CONSENT);
    },
  });
};
