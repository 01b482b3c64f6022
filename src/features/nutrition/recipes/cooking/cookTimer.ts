import { type Countdown, countdownAt, isDone, startedCountdown } from '../../../../lib/countdown';

/** Null until it is started. It ends at a moment: on a dark phone nothing ticks, and the food burns. */
export type CookTimer = Countdown | null;

/** A press starts it, holds it, goes on with it, and starts it anew once the time is up. */
export const pressedTimer = (timer: CookTimer, stepSeconds: number, now: number): CookTimer => {
  const current = timer && countdownAt(timer, now);
  if (!current || isDone(current)) return startedCountdown(stepSeconds, now);
  if (current.endsAt !== null) return { ...current, endsAt: null };
  return startedCountdown(current.secondsLeft, now);
};
