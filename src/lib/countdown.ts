/** A countdown. It ends at a moment and not after a number of ticks: on a locked phone nothing ticks. */
export type Rest = {
  totalSeconds: number;
  secondsLeft: number;
  /** Epoch milliseconds; null while nothing counts. */
  endsAt: number | null;
};

export const waitingRest = (seconds: number): Rest => ({
  totalSeconds: seconds,
  secondsLeft: seconds,
  endsAt: null,
});

export const startedRest = (seconds: number, now: number): Rest => ({
  ...waitingRest(seconds),
  endsAt: now + seconds * 1000,
});

export const endedRest = (rest: Rest): Rest => ({ ...rest, secondsLeft: 0, endsAt: null });

export const isDone = ({ secondsLeft, endsAt }: Rest): boolean => secondsLeft === 0 && endsAt === null;

/** A running rest as it stands now; past its end it no longer counts. */
export const restAt = (rest: Rest, now: number): Rest => {
  if (rest.endsAt === null) return rest;
  const secondsLeft = Math.max(0, Math.round((rest.endsAt - now) / 1000));
  // The phone has put its clock back, as it may when it finds a network.
  if (secondsLeft > rest.secondsLeft) return { ...rest, endsAt: now + rest.secondsLeft * 1000 };
  return secondsLeft > 0 ? { ...rest, secondsLeft } : endedRest(rest);
};

/** More time starts a waiting rest. With no time left, a running one ends at its next beat. */
export const changedRest = (rest: Rest, seconds: number, now: number): Rest => {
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
