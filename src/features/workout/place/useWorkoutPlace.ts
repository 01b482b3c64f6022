import { useEffect, useRef, useState } from 'react';
import { trackClientEvent } from '../../../api/account/clientEvents';
import type { WorkoutSession } from '../../../api/training/workoutSessions';
import { saveProgress } from '../queue/offlineSets';
import type { SessionExerciseItem } from '../sessionExercises';
import { FIRST_PLACE, placeAt, placeIn, resumePoint } from './workoutPlace';

/** How long the member waits for the server's latest before going on with what the phone has. */
const GRACE_MS = 3000;

type Resuming = {
  session?: WorkoutSession;
  exercises: SessionExerciseItem[];
  isAnswered: boolean;
};

/** Where the member is in the workout: once, as the screen opens, where they left it. */
export const useWorkoutPlace = ({ session, exercises, isAnswered }: Resuming) => {
  const [held, setPlace] = useState(FIRST_PLACE);
  const [isLate, setIsLate] = useState(false);
  const [resumed, setResumed] = useState<{ hasBegun: boolean } | null>(null);

  const place = placeIn(held, exercises);
  if (place !== held) setPlace(place);

  useEffect(() => {
    const grace = setTimeout(() => setIsLate(true), GRACE_MS);
    return () => clearTimeout(grace);
  }, []);

  const canResume = !resumed && (isAnswered || isLate) && exercises.length > 0;
  useEffect(() => {
    if (!canResume || !session) return;
    const { index, setCount, hasBegun } = resumePoint(session, exercises);
    setPlace((current) => placeAt(current, exercises, index));
    setResumed({ hasBegun });
    if (!hasBegun) return;
    trackClientEvent(
      'workout.sync_recovered',
      { workoutSessionId: session.id },
      { resumeIndex: index, resumedSetCount: setCount },
    );
  }, [canResume, session, exercises]);

  const { index, rowId } = place;
  const noted = useRef({ index, rowId });
  const [sessionId, isSettled] = [session?.id, resumed !== null];
  useEffect(() => {
    const before = noted.current;
    noted.current = { index, rowId };
    // The list has changed around the exercise. Were this lost, the member would come back to another one.
    const hasShifted = before.rowId === rowId && before.index !== index;
    if (hasShifted && isSettled && sessionId) saveProgress(sessionId, index).catch(() => {});
  }, [index, rowId, isSettled, sessionId]);

  return { place, setPlace, isSettled, isResumed: resumed?.hasBegun ?? false };
};
