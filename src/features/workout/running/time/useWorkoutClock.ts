import { useCallback, useState } from 'react';
import { clock } from '../../../../platform/clock';
import { startedClock, toggledClock, type WorkoutClock } from '../../workoutClock';

const now = () => clock.now().getTime();

/** Starts once the session is known, and is forgotten with the screen: time away counts. */
export const useWorkoutClock = (startedAt?: string) => {
  const [workoutClock, setWorkoutClock] = useState<WorkoutClock | null>(null);
  if (!workoutClock && startedAt) setWorkoutClock(startedClock(startedAt, now()));
  const togglePause = useCallback(
    () => setWorkoutClock((current) => current && toggledClock(current, now())),
    [],
  );
  return {
    workoutClock,
    isPaused: workoutClock !== null && workoutClock.runningSince === null,
    togglePause,
  };
};
