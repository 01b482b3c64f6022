/** How long a workout has lasted, without its pauses. */
export type WorkoutClock = {
  /** At the moment when the clock last started or stopped. */
  seconds: number;
  /** When it last started, in epoch milliseconds; null while it stands. */
  runningSince: number | null;
};

/** Whole seconds, however long the phone slept in the meantime. */
export const elapsedSeconds = ({ seconds, runningSince }: WorkoutClock, now: number): number =>
  seconds + (runningSince === null ? 0 : Math.max(0, Math.floor((now - runningSince) / 1000)));

export const startedClock = (startedAt: string, now: number): WorkoutClock => ({
  seconds: elapsedSeconds({ seconds: 0, runningSince: Date.parse(startedAt) }, now),
  runningSince: now,
});

export const toggledClock = (clock: WorkoutClock, now: number): WorkoutClock => ({
  seconds: elapsedSeconds(clock, now),
  runningSince: clock.runningSince === null ? now : null,
});

const twoDigits = (value: number) => String(value).padStart(2, '0');

/** 65 seconds are 01:05, an hour and a second 1:00:01. */
export const formatElapsed = (elapsed: number): string => {
  const hours = Math.floor(elapsed / 3600);
  const minutes = Math.floor((elapsed % 3600) / 60);
  const parts = [twoDigits(minutes), twoDigits(elapsed % 60)];
  return (hours ? [hours, ...parts] : parts).join(':');
};
