import { useMutation, useQueryClient } from '@tanstack/react-query';
import { useRef } from 'react';
import { logMindfulness, todayMindfulnessLogsQuery } from '../../../../api/health/mindfulnessLogs';
import { extractErrorMessage } from '../../../../api/http/errors';
import { translate } from '../../../../i18n/translate';
import { MAX_TEXT_LENGTH } from '../../../../lib/maxTextLength';
import { newId } from '../../../../lib/newId';
import { useToast } from '../../../../ui/dialogs/ToastProvider';

export type MindfulnessLogInput = { seconds: number; type: string; note: string };

/** What ends in its first minute leaves no trace. */
export const isWorthLogging = ({ elapsed }: { elapsed: number }) => elapsed >= 60;

/** Both players log through it. What it makes stale goes stale also when the player has closed meanwhile. */
export const useLogMindfulness = () => {
  const cache = useQueryClient();
  const { show: showToast } = useToast();
  /** Whether a page shows what becomes of the log. */
  const isShown = useRef(false);
  const mutation = useMutation({
    mutationFn: ({ seconds, type, note, id }: MindfulnessLogInput & { id: string }) =>
      logMindfulness({
        id,
        durationMinutes: Math.max(1, Math.round(seconds / 60)),
        type,
        note: note.slice(0, MAX_TEXT_LENGTH.practiceNote),
      }),
    // After a failure, too: it may be there with only the answer lost.
    onSettled: () => {
      void cache.invalidateQueries({ queryKey: todayMindfulnessLogsQuery().queryKey });
    },
    // Whoever has gone on believes that it was logged, and is told wherever they are by then.
    onError: (error) => {
      if (isShown.current) return;
      showToast(extractErrorMessage(error, translate('ui.recover.guidedSession.logError')), 'error');
    },
  });
  return {
    ...mutation,
    isShown,
    send: (input: MindfulnessLogInput) => mutation.mutate({ ...input, id: newId() }),
    /** The same log, however late: the first one may have arrived without an answer. */
    sendAgain: () => mutation.variables && mutation.mutate(mutation.variables),
  };
};

export type MindfulnessLogHandle = ReturnType<typeof useLogMindfulness>;
