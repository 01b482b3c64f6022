import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useTranslate } from '../../../i18n/useTranslate';
import type { PainArea, SwapReason, TrainRoutes } from '../../../navigation/tabRoutes';
import { clock } from '../../../platform/clock';
import { confirmAction } from '../../../ui/dialogs/confirmAction';
import type { OpenSheet } from '../openSheet';
import type { WorkoutPlace } from '../place/workoutPlace';
import type { SessionExerciseItem } from '../sessionExercises';
import type { SetEntry } from '../sets/setEntry';
import type { SetTableView } from '../sets/setTable';
import { useWarmUps } from '../sets/useWarmUps';
import { formatWeight } from '../workoutMaths';
import type { ExerciseAction } from './exerciseActions';
import type { ListChanges } from './useListChanges';

export type ExerciseActions = {
  workoutId: string;
  sessionId: string;
  navigation: NativeStackNavigationProp<TrainRoutes, 'ActiveWorkout'>;
  item: SessionExerciseItem;
  view: SetTableView;
  place: WorkoutPlace;
  setPlace: (change: (current: WorkoutPlace) => WorkoutPlace) => void;
  list: ListChanges;
  onOpen: (sheet: OpenSheet) => void;
};

/** What the menu and the sheets of the current exercise do. */
export const useExerciseActions = ({
  workoutId,
  sessionId,
  navigation,
  item,
  view,
  place,
  setPlace,
  list,
  onOpen,
}: ExerciseActions) => {
  const translate = useTranslate();
  const { exercise, sessionExerciseId } = item;
  const change = (entry: SetEntry) => setPlace((current) => ({ ...current, entry }));
  const addWarmUps = useWarmUps({ item, view, entry: place.entry, onChange: change });

  const swap = (reason?: SwapReason, painArea?: PainArea) =>
    navigation.navigate('ExerciseSwap', {
      workoutId,
      workoutExerciseId: item.id,
      exerciseId: exercise.id,
      ...(sessionExerciseId !== null && { sessionId, sessionExerciseId }),
      ...(reason && { reason }),
      ...(painArea && { painArea }),
    });

  const askToRemove = () =>
    confirmAction(
      translate('ui.train.activeWorkout.removeTitle'),
      translate('ui.train.activeWorkout.removeBody', { name: exercise.name }),
      translate('ui.train.activeWorkout.remove'),
      () => sessionExerciseId !== null && list.remove(sessionExerciseId),
      true,
      translate('ui.train.activeWorkout.cancel'),
    );

  const actions: Record<ExerciseAction, () => void> = {
    warmups: addWarmUps,
    replace: swap,
    superset: () => onOpen({ kind: 'superset' }),
    unsuperset: () =>
      sessionExerciseId !== null &&
      list.unlink(sessionExerciseId, 'ui.train.activeWorkout.changeSupersetError'),
    notes: () => navigation.navigate('SetRestTracker', { workoutId, sessionId, exerciseIndex: place.index }),
    rest: () => {
      if (sessionExerciseId !== null) return onOpen({ kind: 'rest' });
      const rest = { since: clock.now().getTime(), isAskedFor: true };
      setPlace((current) => ({ ...current, rest }));
    },
    plates: () => onOpen({ kind: 'plates' }),
    remove: askToRemove,
  };

  return {
    run: (action: ExerciseAction) => actions[action](),
    swap,
    linkWith: (partner: SessionExerciseItem) => {
      if (sessionExerciseId !== null && partner.sessionExerciseId !== null) {
        list.link(sessionExerciseId, partner.sessionExerciseId);
      }
    },
    /** For good: its superset would lead back to what hurts after each set of the others. */
    skip: () => {
      setPlace((current) => ({ ...current, skipped: [...current.skipped, item.id] }));
      if (item.supersetGroup && sessionExerciseId !== null) list.unlink(sessionExerciseId);
    },
    enterWeight: (weightKg: number) =>
      change({ ...place.entry, typed: { weight: formatWeight(weightKg), reps: view.next.reps } }),
  };
};
