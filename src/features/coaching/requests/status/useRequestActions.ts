import { StackActions, useNavigation, useRoute } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { retryPaymentActivation } from '../../../../api/coaching/payments';
import { refreshSessions } from '../../../../api/coaching/refreshSessions';
import {
  type CoachingRelationship,
  cancelCoachRequest,
  refreshRelationships,
} from '../../../../api/coaching/relationships';
import { extractErrorMessage, isFromEndedSession } from '../../../../api/http/errors';
import { useTranslate } from '../../../../i18n/useTranslate';
import { closePage, replacePage } from '../../../../navigation/closePage';
import type { MoreRoutes } from '../../../../navigation/tabRoutes';
import { confirmAction } from '../../../../ui/dialogs/confirmAction';
import { useToast } from '../../../../ui/dialogs/ToastProvider';

type Running = { action: 'cancel' | 'retry'; request: CoachingRelationship };

/** What the member can do about a request, one thing at a time. */
export const useRequestActions = () => {
  const translate = useTranslate();
  const toast = useToast();
  const cache = useQueryClient();
  const navigation = useNavigation<NativeStackNavigationProp<MoreRoutes>>();
  const page = { navigation, route: useRoute() };
  // With the request as it was: it changes or leaves the list before the page gives way to another one.
  const [running, setRunning] = useState<Running | null>(null);

  const cancel = async (request: CoachingRelationship) => {
    setRunning({ action: 'cancel', request });
    try {
      await cancelCoachRequest(request.relationshipId);
      await refreshRelationships(cache);
      toast.show(translate('ui.coaching.requestStatus.cancelled'), 'success');
      return closePage(page);
    } catch (failure) {
      // It would be told to the next member.
      if (isFromEndedSession(failure)) return;
      toast.show(extractErrorMessage(failure, translate('ui.coaching.requestStatus.cancelFailed')), 'error');
      await refreshRelationships(cache);
    }
    setRunning(null);
  };

  const retry = async (request: CoachingRelationship) => {
    const { paymentId } = request;
    if (!paymentId) return;
    setRunning({ action: 'retry', request });
    try {
      const { booking } = await retryPaymentActivation(paymentId);
      await refreshSessions(cache);
      toast.show(translate('ui.coaching.requestStatus.booked'), 'success');
      if (booking) return replacePage(page, StackActions.replace('BookingConfirmation', { booking }));
    } catch (failure) {
      if (isFromEndedSession(failure)) return;
      toast.show(extractErrorMessage(failure, translate('ui.coaching.requestStatus.retryFailed')), 'error');
      // With its answer lost, the session may be booked.
      await refreshSessions(cache);
    }
    setRunning(null);
  };

  return {
    running,
    retry,
    confirmCancel: (request: CoachingRelationship) =>
      confirmAction(
        translate('ui.coaching.requestStatus.cancelTitle'),
        translate('ui.coaching.requestStatus.cancelBody', { name: request.professionalFullName }),
        translate('ui.coaching.requestStatus.cancelRequest'),
        () => void cancel(request),
        true,
        translate('ui.coaching.requestStatus.keepRequest'),
      ),
  };
};

export type RequestActions = ReturnType<typeof useRequestActions>;
