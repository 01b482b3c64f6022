import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { extractErrorMessage } from '../../../api/http/errors';
import type { Exercise } from '../../../api/training/exercises';
import { updateSessionExercise, workoutSessionQuery } from '../../../api/training/workoutSessions';
import { useTranslate } from '../../../i18n/useTranslate';
import { useToast } from '../../../ui/dialogs/ToastProvider';
import { useIsShown } from '../../../ui/screen/useIsShown';
import { changeExercises } from '../sessionCache';
import { setSwap } from '../swaps';

type SwapChoice = {
  workoutId: string;
  workoutExerciseId: string;
  /** The row of a running workout; before there is one, the choice waits on the phone. */
  running: { sessionId: string; rowId: string } | null;
  onDone: () => void;
};

/** Makes the swap. Without an exercise, everything stays, or becomes, as planned. */
export const useSwapChoice = ({ workoutId, workoutExerciseId, running, onDone }: SwapChoice) => {
  const translate = useTranslate();
  const toast = useToast();
  const cache = useQueryClient();
  const [isSaving, setIsSaving] = useState(false);
  const isShown = useIsShown();

  const swapRow = async ({ sessionId, rowId }: NonNullable<typeof running>, exerciseId: string) => {
    setIsSaving(true);
    try {
      await changeExercises(cache, sessionId, () => updateSessionExercise(sessionId, rowId, { exerciseId }));
      // Whoever has gone back by themselves must not be taken out of the workout as well.
      if (isShown.current) onDone();
    } catch (failure) {
      toast.show(extractErrorMessage(failure, translate('ui.train.exerciseSwap.swapError')), 'error');
      // Perhaps only the answer was lost.
      cache.invalidateQueries({ queryKey: workoutSessionQuery(sessionId).queryKey });
    } finally {
      setIsSaving(false);
    }
  };

  const choose = (exercise: Exercise | null) => {
    if (isSaving && exercise) return;
    if (running && exercise) {
      swapRow(running, exercise.id);
      return;
    }
    if (!running) setSwap(workoutId, workoutExerciseId, exercise);
    onDone();
  };
  return { choose, isSaving };
};
