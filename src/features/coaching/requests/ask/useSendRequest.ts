import { useMutation, useQueryClient } from '@tanstack/react-query';
import { useRef } from 'react';
import { saveAndRefresh } from '../../../../api/cache/saveAndRefresh';
import type { OfferingServiceType } from '../../../../api/coaching/professionals';
import {
  type CoachRequest,
  RELATIONSHIP_FAMILIES,
  requestGuidanceFromCoach,
} from '../../../../api/coaching/relationships';
import { extractErrorMessage } from '../../../../api/http/errors';
import { useTranslate } from '../../../../i18n/useTranslate';
import { useToast } from '../../../../ui/dialogs/ToastProvider';

type Wishes = Omit<CoachRequest, 'serviceType'> & { services: OfferingServiceType[] };

/** Asks for one service after the other; `onSent` also comes when the member was linked with the professional already. */
export const useSendRequest = (name: string, onSent: () => void) => {
  const translate = useTranslate();
  const toast = useToast();
  const cache = useQueryClient();
  /** Also where an earlier try has sent the first of two. */
  const isNew = useRef(false);
  return useMutation({
    mutationFn: ({ services, ...request }: Wishes) =>
      saveAndRefresh(cache, RELATIONSHIP_FAMILIES, async () => {
        for (const serviceType of services) {
          const { created } = await requestGuidanceFromCoach({ ...request, serviceType });
          isNew.current ||= created;
        }
        return isNew.current;
      }),
    onSuccess: (created) => {
      if (created) toast.show(translate('coaching.request.sent', { name }), 'success');
      else toast.show(translate('coachBooking.alreadyOpen', { name }), 'info');
      onSent();
    },
    onError: (failure) =>
      toast.show(extractErrorMessage(failure, translate('coaching.request.failed')), 'error'),
  });
};
