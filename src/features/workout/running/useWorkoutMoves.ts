import { extractErrorMessage } from '../../../api/http/errors';
import type { TextKey } from '../../../i18n/translate';
import { useTranslate } from '../../../i18n/useTranslate';
import { clock } from '../../../platform/clock';
import { showNotice } from '../../../ui/dialogs/showNotice';
import { saveProgress } from '../queue/offlineSets';
import type { useHold } from '../sets/useHold';
import { atNextExercise, type WorkoutPlace } from './workoutPlace';

type WorkoutMoves = ReturnType<typeof useHold> & {
  sessionId: string;
  place: WorkoutPlace;
  setPlace: (change: (current: WorkoutPlace) => WorkoutPlace) => void;
};

/** The ways from one exercise to another. They don't wait for the network; only a refusal leads back. */
export const useWorkoutMoves = ({ sessionId, place, setPlace, isHeld, hold }: WorkoutMoves) => {
  const translate = useTranslate();

  const moveTo = async (after: WorkoutPlace, failureTitle: TextKey) => {
    if (isHeld || after.index === place.index) return;
    hold();
    setPlace(() => after);
    try {
      await saveProgress(sessionId, after.index);
    } catch (failure) {
      setPlace((current) => (current.index === after.index ? place : current));
      showNotice(
        translate(failureTitle),
        extractErrorMessage(failure, translate('ui.train.activeWorkout.checkConnection')),
      );
    }
  };

  return {
    advance: () =>
      moveTo(atNextExercise(place, clock.now().getTime()), 'ui.train.activeWorkout.advanceError'),
    jumpTo: (index: number) => moveTo({ ...place, index, rest: null }, 'ui.train.activeWorkout.switchError'),
  };
};
