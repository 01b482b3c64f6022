import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import { useWorkoutSettings } from '../../../../api/training/workoutSettings';
import { useTranslate } from '../../../../i18n/useTranslate';
import { sayAloud } from '../../../../lib/sayAloud';
import { keepAwake } from '../../../../platform/keepAwake';
import { speechAvailable, stopSpeech } from '../../../../platform/speech';
import type { OnRestChange } from '../../rest/useRestTimer';
import type { SessionExerciseItem } from '../../sessionExercises';
import type { SetTableView } from '../../sets/setTable';
import { nextLine, setLine, spokenExercise } from './workoutLines';
import {
  cancelRestOver,
  clearWorkoutNotification,
  scheduleRestOver,
  showWorkoutNotification,
} from './workoutNotification';

type WorkoutCues = {
  workoutName: string;
  /** Absent as long as it isn't known where the member goes on. */
  item?: SessionExerciseItem;
  view: SetTableView | null;
  /** Comes when all sets of this one are done; absent at the end of the workout. */
  following?: SessionExerciseItem;
};

/** What a member notices of the workout without looking at its screen. */
export const useWorkoutCues = ({ workoutName, item, view, following }: WorkoutCues) => {
  const translate = useTranslate();
  const [restEndsAt, setRestEndsAt] = useState<number | null>(null);
  const { data: settings, isPending } = useWorkoutSettings();

  const staysAwake = settings?.keepScreenAwake ?? true;
  useFocusEffect(useCallback(() => (staysAwake ? keepAwake() : undefined), [staysAwake]));

  // Nothing is said before it is known whether the member wants to hear it.
  const isSpoken = speechAvailable && !isPending && (settings?.audioCoaching ?? true);
  const announced = useRef<string>(undefined);
  useEffect(() => {
    if (!isSpoken || !item || announced.current === item.id) return;
    announced.current = item.id;
    sayAloud(spokenExercise(item, translate));
  }, [isSpoken, item, translate]);

  const exerciseName = item?.exercise.name;
  const lines =
    item && view
      ? { setLine: setLine(item, view, translate), nextLine: nextLine(item, view, translate) }
      : null;
  const [set, next] = [lines?.setLine, lines?.nextLine];
  useEffect(() => {
    if (!exerciseName || set === undefined || next === undefined) return;
    showWorkoutNotification({ workoutName, exerciseName, setLine: set, nextLine: next, restEndsAt });
  }, [workoutName, exerciseName, set, next, restEndsAt]);

  useEffect(
    () => () => {
      stopSpeech();
      clearWorkoutNotification();
    },
    [],
  );

  const rings = settings?.countdownSound ?? true;
  // The rest begins a moment before the set that it follows is in the table.
  const isDone = view?.setsToDo === 0;
  const calledTo = isDone ? following?.exercise.name : exerciseName;
  const callLine = isDone ? following && nextLine(following, { lastStraight: null }, translate) : next;
  useEffect(() => {
    if (restEndsAt === null) return;
    if (calledTo) scheduleRestOver(restEndsAt, calledTo, callLine ?? '', { sound: rings });
    else cancelRestOver();
  }, [restEndsAt, calledTo, callLine, rings]);

  const onRestChange: OnRestChange = (endsAt, ranOut) => {
    setRestEndsAt(endsAt);
    if (endsAt === null && !ranOut) cancelRestOver();
  };
  return { onRestChange };
};
