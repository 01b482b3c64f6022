/** A countdown. It ends at a moment and not after a number of ticks: on a locked phone nothing ticks. */
export type Countdown = {
  totalSeconds: number;
  secondsLeft: number;
  /** Epoch milliseconds; null while nothing counts. */
  endsAt: number | null;
};

export const waitingCountdown = (seconds: number): Countdown => ({
  totalSeconds: seconds,
  secondsLeft: seconds,
  endsAt: null,
});

export const startedCountdown = (seconds: number, now: number): Countdown => ({
  ...waitingCountdown(seconds),
  endsAt: now + seconds * 1000,
});

export const endedCountdown = (rest: Countdown): Countdown => ({ ...rest, secondsLeft: 0, endsAt: null });

export const isDone = ({ secondsLeft, endsAt }: Countdown): boolean => secondsLeft === 0 && endsAt === null;

/** A running rest as it stands now; past its end it no longer counts. */
export const countdownAt = (rest: Countdown, now: number): Countdown => {
  if (rest.endsAt === null) return rest;
  const secondsLeft = Math.max(0, Math.round((rest.endsAt - now) / 1000));
  // The phone has put its clock back, as it may when it finds a network.
  if (secondsLeft > rest.secondsLeft) return { ...rest, endsAt: now + rest.secondsLeft * 1000 };
  return secondsLeft > 0 ? { ...rest, secondsLeft } : endedCountdown(rest);
};

/** More time starts a waiting rest. With no time left, a running one ends at its next beat. */
export const changedCountdown = (rest: Countdown, seconds: number, now: number): Countdown => {
  const secondsLeft = Math.max(0, rest.secondsLeft + seconds);
  const started = seconds > 0 ? now + secondsLeft * 1000 : null;
  return {
    totalSeconds: Math.max(1, rest.totalSeconds + seconds),
    secondsLeft,
    endsAt: rest.endsAt === null ? started : Math.max(now, rest.endsAt + seconds * 1000),
  };
};

/** How long until the seconds shown change. */
export const nextBeatMs = (endsAt: number, now: number): number => Math.max(0, endsAt - now) % 1000 || 1000;
