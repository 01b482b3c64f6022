import type { SetInput, SetLog } from '../../../api/training/workoutSessions';
import { useTranslate } from '../../../i18n/useTranslate';
import { announce } from '../../../platform/announcements';
import { clock } from '../../../platform/clock';
import { showFailure } from '../../../ui/dialogs/showFailure';
import { afterWarmUpAt, afterWorkingSetAt, type WorkoutPlace } from '../place/workoutPlace';
import { saveProgress, saveSet } from '../queue/offlineSets';
import type { SessionExerciseItem } from '../sessionExercises';
import { warmUpInput, workingSetInput } from '../sets/setEntry';
import type { SetTableView } from '../sets/setTable';

type SetLogging = {
  sessionId: string;
  exercises: SessionExerciseItem[];
  sets: SetLog[];
  view: SetTableView | null;
  place: WorkoutPlace;
  setPlace: (change: (current: WorkoutPlace) => WorkoutPlace) => void;
};

/**
 * Logs what stands in the set table. The set is on the phone and on the screen at once, and its rest begins;
 * the server's answer only matters if it is a refusal.
 */
export const useSetLogging = ({ sessionId, exercises, sets, view, place, setPlace }: SetLogging) => {
  const translate = useTranslate();
  const item = exercises[place.index];

  const save = async (input: SetInput, after: WorkoutPlace) => {
    setPlace(() => after);
    try {
      await saveSet(sessionId, input);
    } catch (failure) {
      // The numbers come back, and the rest before them, unless the member has gone on to others in the meantime.
      setPlace((current) => (current.entry === after.entry ? place : current));
      showFailure(
        failure,
        translate('ui.train.activeWorkout.logSetError'),
        translate('ui.train.activeWorkout.checkConnection'),
      );
    }
  };

  return (warmUpIndex?: number) => {
    if (!item || !view) return;
    const now = clock.now().getTime();
    if (warmUpIndex !== undefined) {
      const warmUp = place.entry.warmUps[warmUpIndex];
      if (warmUp) save(warmUpInput(item, view.logged, warmUp), afterWarmUpAt(place, warmUpIndex, now));
      return;
    }
    const after = afterWorkingSetAt(place, exercises, sets, now);
    save(workingSetInput(item, view.logged, view.next, place.entry), after);
    // After the others, the button of the next one is heard.
    if (view.setsToDo === 1) announce(translate('ui.train.activeWorkout.allSetsDone'));
    // Were it lost, the member would only come back to another exercise of the superset.
    if (after.index !== place.index) saveProgress(sessionId, after.index).catch(() => {});
  };
};
