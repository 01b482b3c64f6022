import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import {
  acceptProposal,
  type BookingChange,
  cancelBooking,
  declineProposal,
} from '../../../../api/coaching/bookings';
import { refreshSessions } from '../../../../api/coaching/refreshSessions';
import { extractErrorMessage, isFromEndedSession } from '../../../../api/http/errors';
import { useTranslate } from '../../../../i18n/useTranslate';
import { SESSION_CREDIT_VALIDITY_DAYS } from '../../../../lib/coaching/sessionCreditDays';
import { confirmAction } from '../../../../ui/dialogs/confirmAction';
import { useToast } from '../../../../ui/dialogs/ToastProvider';
import { formatSessionTime } from '../../page/sessionFormats';

type Running = 'accept' | 'decline' | 'cancel';

/** What the member does about a session that is booked, one thing at a time. */
export const useSessionChanges = (bookingId: string) => {
  const translate = useTranslate();
  const toast = useToast();
  const cache = useQueryClient();
  const [running, setRunning] = useState<Running | null>(null);
  const [change, setChange] = useState<BookingChange | null>(null);

  const run = async (action: Running, act: () => Promise<string>, failed: string) => {
    setRunning(action);
    try {
      toast.show(await act(), 'success');
    } catch (error) {
      // It would be told to the next member.
      if (isFromEndedSession(error)) return;
      toast.show(extractErrorMessage(error, failed), 'error');
      // The professional may have been quicker, or only the answer was lost.
      await refreshSessions(cache);
    }
    setRunning(null);
  };

  const cancelForCredit = (action: 'cancel' | 'decline') =>
    run(
      action,
      async () => {
        setChange(await (action === 'cancel' ? cancelBooking : declineProposal)(bookingId));
        await refreshSessions(cache);
        return translate('bookingChanges.cancel.done');
      },
      translate(
        action === 'cancel' ? 'bookingChanges.cancel.failed' : 'bookingChanges.proposal.declineFailed',
      ),
    );

  return {
    running,
    /** Of the last session that was cancelled here, with the credit for it. */
    change,
    accept: () =>
      void run(
        'accept',
        async () => {
          const { scheduledAt } = await acceptProposal(bookingId);
          await refreshSessions(cache);
          return translate('bookingChanges.proposal.accepted', { when: formatSessionTime(scheduledAt) });
        },
        translate('bookingChanges.proposal.acceptFailed'),
      ),
    confirmDecline: () =>
      confirmAction(
        translate('bookingChanges.proposal.declineTitle'),
        translate('bookingChanges.proposal.declineBody', { days: SESSION_CREDIT_VALIDITY_DAYS }),
        translate('bookingChanges.proposal.declineConfirm'),
        () => void cancelForCredit('decline'),
      ),
    confirmCancel: () =>
      confirmAction(
        translate('bookingChanges.cancel.confirmTitle'),
        translate('bookingChanges.cancel.confirmBody', { days: SESSION_CREDIT_VALIDITY_DAYS }),
        translate('bookingChanges.cancel.action'),
        () => void cancelForCredit('cancel'),
        true,
        translate('bookingChanges.cancel.keep'),
      ),
  };
};

export type SessionChanges = ReturnType<typeof useSessionChanges>;
