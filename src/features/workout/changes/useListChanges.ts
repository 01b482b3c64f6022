import { useMutation, useQueryClient } from '@tanstack/react-query';
import {
  addSessionExercise,
  removeSessionExercise,
  type SessionExercise,
  updateSessionExercise,
  workoutSessionQuery,
} from '../../../api/training/workoutSessions';
import type { TextKey } from '../../../i18n/translate';
import { useTranslate } from '../../../i18n/useTranslate';
import { withTimeout } from '../../../lib/withTimeout';
import { showFailure } from '../../../ui/dialogs/showFailure';
import { changeExercises } from '../sessionCache';
import { linkChanges } from './linkChanges';

/** The next change waits for the list, but not for ever. */
const LONGEST_MS = 20_000;

/** Given the list as it then is; null where there is nothing left to change. */
type ListChange = (exercises: SessionExercise[]) => Promise<SessionExercise[] | null>;
/** Without a title, the member needn't hear of a failure. */
type Wish = { change: ListChange; failureTitle?: TextKey };

/**
 * Changes the exercises of a running workout, on the server and one after the other: an answer that was overtaken would
 * bring an older list back.
 */
export const useListChanges = (sessionId: string) => {
  const translate = useTranslate();
  const cache = useQueryClient();
  const { queryKey } = workoutSessionQuery(sessionId);
  // It tells of the last change, which ends after all others.
  const { mutate, isPending } = useMutation({
    scope: { id: `exercises of ${sessionId}` },
    mutationFn: ({ change }: Wish) => {
      const present = cache.getQueryData(queryKey)?.exercises ?? [];
      return changeExercises(cache, sessionId, () => change(present));
    },
    onError: async (failure, { failureTitle }) => {
      if (failureTitle) {
        showFailure(failure, translate(failureTitle), translate('ui.train.activeWorkout.checkConnection'));
      }
      // Perhaps only the answer was lost, and the server's list is no longer the one on the screen.
      await withTimeout(LONGEST_MS, cache.invalidateQueries({ queryKey })).catch(() => {});
    },
  });
  const run = (change: ListChange, failureTitle?: TextKey) => mutate({ change, failureTitle });

  return {
    isChanging: isPending,
    add: (exerciseId: string) =>
      run(() => addSessionExercise(sessionId, { exerciseId }), 'ui.train.activeWorkout.addExerciseError'),
    remove: (rowId: string) =>
      run(() => removeSessionExercise(sessionId, rowId), 'ui.train.activeWorkout.removeError'),
    link: (rowId: string, partnerId: string) =>
      run(async (present) => {
        let exercises: SessionExercise[] | null = null;
        for (const { rowId: changed, change } of linkChanges(present, rowId, partnerId)) {
          exercises = await updateSessionExercise(sessionId, changed, change);
        }
        return exercises;
      }, 'ui.train.activeWorkout.linkSupersetError'),
    unlink: (rowId: string, failureTitle?: TextKey) =>
      run(() => updateSessionExercise(sessionId, rowId, { supersetGroup: null }), failureTitle),
  };
};

export type ListChanges = ReturnType<typeof useListChanges>;
