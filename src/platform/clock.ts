export type Clock = {
  now(): Date;
  /** The phone's time zone, such as "Asia/Kolkata". */
  zone(): string;
  /** UTC minus local time: -330 in India. */
  offsetMinutes(at?: Date): number;
};

export const clock: Clock = {
  now: () => new Date(),
  zone: () => new Intl.DateTimeFormat().resolvedOptions().timeZone,
  offsetMinutes: (at = new Date()) => at.getTimezoneOffset(),
};
