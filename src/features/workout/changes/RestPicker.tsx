import { useMutation, useQueryClient } from '@tanstack/react-query';
import { workoutSessionQuery } from '../../../api/training/workoutSessions';
import {
  clearExerciseRest,
  exerciseRestsQuery,
  setExerciseRest,
} from '../../../api/training/workoutSettings';
import { WORKOUT_KEY } from '../../../api/training/workouts';
import { useTranslate } from '../../../i18n/useTranslate';
import { formatMmSs } from '../../../lib/dates/clockTimes';
import { ExerciseMenuSheet } from '../../../ui/dialogs/ExerciseMenuSheet';
import { showFailure } from '../../../ui/dialogs/showFailure';
import type { SessionExerciseItem } from '../sessionExercises';

const CHOICES = [30, 45, 60, 90, 120, 150, 180, 240];

type RestPickerProps = {
  visible: boolean;
  sessionId: string;
  item: SessionExerciseItem;
  defaultRest: number;
  onClose: () => void;
};

/** The member's own rest after an exercise, in every workout. */
export function RestPicker({ visible, sessionId, item, defaultRest, onClose }: RestPickerProps) {
  const translate = useTranslate();
  const cache = useQueryClient();
  const { id: exerciseId, name } = item.exercise;
  const present = item.restSeconds ?? defaultRest;

  const { mutate: choose } = useMutation({
    mutationFn: async (seconds: number | null) => {
      await (seconds === null ? clearExerciseRest(exerciseId) : setExerciseRest(exerciseId, seconds));
    },
    onError: (failure) =>
      showFailure(
        failure,
        translate('ui.train.activeWorkout.restSaveError'),
        translate('ui.train.activeWorkout.checkConnection'),
      ),
    // Also after a failure, as only the answer may have been lost.
    onSettled: () => {
      for (const queryKey of [
        workoutSessionQuery(sessionId).queryKey,
        WORKOUT_KEY,
        exerciseRestsQuery().queryKey,
      ]) {
        cache.invalidateQueries({ queryKey });
      }
    },
  });

  return (
    <ExerciseMenuSheet
      visible={visible}
      title={translate('ui.train.activeWorkout.restForTitle', { name })}
      items={[
        ...CHOICES.map((seconds) => ({
          key: String(seconds),
          label: formatMmSs(seconds),
          icon: seconds === present ? ('check' as const) : ('clock' as const),
          onPress: () => choose(seconds),
        })),
        {
          key: 'default',
          label: translate('ui.train.activeWorkout.useDefaultRest', { rest: formatMmSs(defaultRest) }),
          icon: 'refresh-cw',
          onPress: () => choose(null),
        },
      ]}
      footnote={translate('ui.train.activeWorkout.restFootnote')}
      onClose={onClose}
    />
  );
}
