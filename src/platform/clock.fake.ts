import type { Clock } from './clock';

let fixedNow: Date | null = null;
let fixedZone: { name: string; offsetMinutes: number } | null = null;

const now = () => new Date(fixedNow ?? Date.now());

export const clock: Clock = {
  now,
  zone: () => fixedZone?.name ?? new Intl.DateTimeFormat().resolvedOptions().timeZone,
  offsetMinutes: (at = now()) => fixedZone?.offsetMinutes ?? at.getTimezoneOffset(),
};

export const setNow = (at: Date | string) => {
  fixedNow = new Date(at);
};

/** Only what the clock says moves: dates still print in the zone of the test run. */
export const setZone = (name: string, offsetMinutes: number) => {
  fixedZone = { name, offsetMinutes };
};

export const resetClock = () => {
  fixedNow = null;
  fixedZone = null;
};
