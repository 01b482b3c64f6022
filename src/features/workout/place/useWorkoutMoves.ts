import type { TextKey } from '../../../i18n/translate';
import { useTranslate } from '../../../i18n/useTranslate';
import { clock } from '../../../platform/clock';
import { showFailure } from '../../../ui/dialogs/showFailure';
import { saveProgress } from '../queue/offlineSets';
import type { SessionExerciseItem } from '../sessionExercises';
import { atNextExercise, placeAt, type WorkoutPlace } from './workoutPlace';

type WorkoutMoves = {
  sessionId: string;
  exercises: SessionExerciseItem[];
  place: WorkoutPlace;
  setPlace: (change: (current: WorkoutPlace) => WorkoutPlace) => void;
};

/** The ways from one exercise to another. They don't wait for the network; only a refusal leads back. */
export const useWorkoutMoves = ({ sessionId, exercises, place, setPlace }: WorkoutMoves) => {
  const translate = useTranslate();

  const moveTo = async (after: WorkoutPlace, failureTitle: TextKey) => {
    if (after.index === place.index) return;
    setPlace(() => after);
    try {
      await saveProgress(sessionId, after.index);
    } catch (failure) {
      setPlace((current) => (current.rowId === after.rowId ? place : current));
      showFailure(failure, translate(failureTitle), translate('ui.train.activeWorkout.checkConnection'));
    }
  };

  return {
    advance: () =>
      moveTo(atNextExercise(place, exercises, clock.now().getTime()), 'ui.train.activeWorkout.advanceError'),
    jumpTo: (index: number) =>
      moveTo(placeAt({ ...place, rest: null }, exercises, index), 'ui.train.activeWorkout.switchError'),
  };
};
