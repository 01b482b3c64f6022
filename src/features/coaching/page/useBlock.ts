import { useMutation, useQueryClient } from '@tanstack/react-query';
import { invalidateFamilies } from '../../../api/cache/saveAndRefresh';
import { setCoachBlocked, threadQuery } from '../../../api/coaching/messages';
import { RELATIONSHIP_FAMILIES } from '../../../api/coaching/relationships';
import { useTranslate } from '../../../i18n/useTranslate';
import { showFailure } from '../../../ui/dialogs/showFailure';

/** Blocks a professional, or with false lets them write again. */
export const useBlock = (professionalId: string) => {
  const translate = useTranslate();
  const cache = useQueryClient();
  return useMutation({
    mutationFn: (blocked: boolean) => setCoachBlocked(professionalId, blocked),
    onError: (failure) =>
      showFailure(
        failure,
        translate('ui.coaching.messageThread.didntWork'),
        translate('ui.coaching.messageThread.tryAgain'),
      ),
    // A request that isn't paid for ends with it.
    onSettled: () =>
      invalidateFamilies(cache, [threadQuery(professionalId).queryKey, ...RELATIONSHIP_FAMILIES]),
  });
};
