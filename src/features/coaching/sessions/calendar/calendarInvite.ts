import { clock } from '../../../../platform/clock';

export type CalendarInvite = {
  /** The booking's id. */
  uid: string;
  title: string;
  start: string;
  durationMinutes: number;
  description?: string;
  /** Before the start; 0 for no reminder. */
  alarmMinutes?: number;
};

const MINUTE_MS = 60_000;
const LONGEST_LINE = 75;

/** 20250305T043000Z: UTC, so that no calendar needs to know the time zone. */
export const icsStamp = (time: Date | string | number) =>
  `${new Date(time).toISOString().slice(0, 19).replace(/[-:]/g, '')}Z`;

export const icsEscape = (text: string) =>
  text
    .replace(/\\/g, '\\\\')
    .replace(/\r?\n/g, '\\n')
    .replace(/[,;]/g, (sign) => `\\${sign}`);

const isFirstHalf = (unit: number) => unit >= 0xd800 && unit <= 0xdbff;

/** Calendars read short lines: what goes on begins with a blank. An emoji is never cut in two. */
export const icsFold = (line: string) => {
  const parts: string[] = [];
  let rest = line;
  let room = LONGEST_LINE;
  while (rest.length > room) {
    const end = isFirstHalf(rest.charCodeAt(room - 1)) ? room - 1 : room;
    parts.push(rest.slice(0, end));
    rest = rest.slice(end);
    room = LONGEST_LINE - 1;
  }
  return [...parts, rest].join('\r\n ');
};

/** A file that any calendar takes. `domain` makes the event's id unique in the world. */
export const buildIcs = (invite: CalendarInvite, domain: string, stamp: Date = clock.now()) => {
  const { uid, title, start, durationMinutes, description, alarmMinutes = 30 } = invite;
  const lines = [
    'BEGIN:VCALENDAR',
    'VERSION:2.0',
    'PRODID:-//QuverA//Coaching//EN',
    'CALSCALE:GREGORIAN',
    'METHOD:PUBLISH',
    'BEGIN:VEVENT',
    `UID:${uid}@${domain}`,
    `DTSTAMP:${icsStamp(stamp)}`,
    `DTSTART:${icsStamp(start)}`,
    `DTEND:${icsStamp(Date.parse(start) + durationMinutes * MINUTE_MS)}`,
    `SUMMARY:${icsEscape(title)}`,
    ...(description ? [`DESCRIPTION:${icsEscape(description)}`] : []),
    ...(alarmMinutes > 0
      ? [
          'BEGIN:VALARM',
          `TRIGGER:-PT${alarmMinutes}M`,
          'ACTION:DISPLAY',
          `DESCRIPTION:${icsEscape(title)}`,
          'END:VALARM',
        ]
      : []),
    'END:VEVENT',
    'END:VCALENDAR',
  ];
  return `${lines.map(icsFold).join('\r\n')}\r\n`;
};
