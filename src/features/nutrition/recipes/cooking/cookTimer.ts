import { isDone, type Rest, restAt, startedRest } from '../../../../lib/countdown';

/** Null until it is started. It ends at a moment: on a dark phone nothing ticks, and the food burns. */
export type CookTimer = Rest | null;

/** A press starts it, holds it, goes on with it, and starts it anew once the time is up. */
export const pressedTimer = (timer: CookTimer, stepSeconds: number, now: number): CookTimer => {
  const current = timer && restAt(timer, now);
  if (!current || isDone(current)) return startedRest(stepSeconds, now);
  if (current.endsAt !== null) return { ...current, endsAt: null };
  return startedRest(current.secondsLeft, now);
};
