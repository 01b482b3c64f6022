import { caller } from './caller';

const MINUTE = 60_000;

/** UTC minus local time, as phones count it. */
export const INDIA_OFFSET_MINUTES = -330;
/** In Kiribati, where each day begins first. */
export const EARLIEST_OFFSET_MINUTES = -14 * 60;

export const addMinutes = (at: Date, minutes: number) => new Date(at.getTime() + minutes * MINUTE);
/** The same for a moment as it is stored, as an ISO text. */
export const addMinutesToIso = (moment: string, minutes: number) =>
  addMinutes(new Date(moment), minutes).toISOString();

/** The calendar date at a moment, YYYY-MM-DD, where the clocks differ from UTC by that offset. */
export const dateAtOffset = (at: Date, offsetMinutes: number) =>
  addMinutes(at, -offsetMinutes).toISOString().slice(0, 10);

export const createClock = (readWorldTime: () => number = Date.now) => ({
  /** The time that the member's records live in; test controls can move it ahead for one member alone. */
  now: () => addMinutes(new Date(readWorldTime()), caller.getStore()?.member.clockAheadMinutes ?? 0),
  /** For whatever must agree with the world outside, such as authenticator apps and the life of a session. */
  worldTime: () => new Date(readWorldTime()),
});

export type Clock = ReturnType<typeof createClock>;
