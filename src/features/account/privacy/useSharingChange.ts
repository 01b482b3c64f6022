import { useMutation, useMutationState, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import {
  type ProfessionalSharing,
  type SharingFlags,
  sharingQuery,
  updateSharing,
} from '../../../api/account/sharing';
import { extractErrorMessage } from '../../../api/http/errors';
import { translate } from '../../../i18n/translate';

type Change = { professionalId: string; flags: Partial<SharingFlags> };

const CHANGES = ['sharing', 'change'];

/**
 * What professionals may see, switched at a tap. Saves go one after the other: one that overtook another would leave the
 * data shared which the member has just switched off. A failed one takes back its own switch and no other.
 */
export const useSharingChange = () => {
  const cache = useQueryClient();
  const { queryKey } = sharingQuery();
  const [error, setError] = useState<string | null>(null);
  const { mutate } = useMutation({
    mutationKey: CHANGES,
    scope: { id: CHANGES.join('/') },
    mutationFn: ({ professionalId, flags }: Change) => updateSharing(professionalId, flags),
    onMutate: () => setError(null),
    onSuccess: (saved) => {
      cache.setQueryData(queryKey, (list) =>
        list?.map((each) => (each.professionalId === saved.professionalId ? saved : each)),
      );
    },
    onError: (failure) =>
      setError(extractErrorMessage(failure, translate('ui.more.privacySettings.saveChoiceError'))),
    onSettled: () => {
      void cache.invalidateQueries({ queryKey });
    },
  });
  const running = useMutationState({
    filters: { mutationKey: CHANGES, status: 'pending' },
    select: ({ state }) => state.variables as Change,
  });
  return {
    error,
    change: (professionalId: string, flags: Partial<SharingFlags>) => mutate({ professionalId, flags }),
    /** With the latest taps while saves run. */
    shown: (sharing: ProfessionalSharing): ProfessionalSharing => {
      const own = running.filter(({ professionalId }) => professionalId === sharing.professionalId);
      return Object.assign({ ...sharing }, ...own.map(({ flags }) => flags));
    },
  };
};
