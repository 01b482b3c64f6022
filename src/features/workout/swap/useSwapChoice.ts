import { useMutation, useQueryClient } from '@tanstack/react-query';
import { extractErrorMessage, isOutcomeUnknown } from '../../../api/http/errors';
import type { Exercise } from '../../../api/training/exercises';
import { updateSessionExercise, workoutSessionQuery } from '../../../api/training/workoutSessions';
import { useTranslate } from '../../../i18n/useTranslate';
import { useToast } from '../../../ui/dialogs/ToastProvider';
import { changeExercises } from '../sessionCache';
import { type PlannedRow, setSwap } from '../swaps';

type SwapChoice = {
  workoutId: string;
  planned: PlannedRow;
  /** What the row has now. */
  current: Exercise;
  /** The row of a running workout; before there is one, the choice waits on the phone. */
  running: { sessionId: string; rowId: string } | null;
  onDone: () => void;
};

type RowSwap = NonNullable<SwapChoice['running']> & { exerciseId: string };

/** Makes the swap. Without an exercise, everything stays, or becomes, as planned. */
export const useSwapChoice = ({ workoutId, planned, current, running, onDone }: SwapChoice) => {
  const translate = useTranslate();
  const toast = useToast();
  const cache = useQueryClient();

  const {
    mutate: swapRow,
    isPending: isSaving,
    error,
  } = useMutation({
    mutationFn: ({ sessionId, rowId, exerciseId }: RowSwap) =>
      changeExercises(cache, sessionId, () => updateSessionExercise(sessionId, rowId, { exerciseId })),
    onSuccess: onDone,
    onError: (failure, { sessionId }) => {
      toast.show(extractErrorMessage(failure, translate('ui.train.exerciseSwap.swapError')), 'error');
      // Perhaps only the answer was lost.
      cache.invalidateQueries({ queryKey: workoutSessionQuery(sessionId).queryKey });
    },
  });

  const choose = (exercise: Exercise | null) => {
    if (isSaving) return;
    // The last swap may have been made with only its answer lost.
    const wanted = exercise ?? (isOutcomeUnknown(error) ? current : null);
    if (running && wanted) {
      swapRow({ ...running, exerciseId: wanted.id });
      return;
    }
    if (!running) setSwap(workoutId, planned, exercise);
    onDone();
  };
  return { choose, isSaving };
};
