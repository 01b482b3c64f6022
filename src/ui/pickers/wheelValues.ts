type Direction = 1 | -1;

const twoDigits = (value: number) => String(value).padStart(2, '0');

/** A number moved round a circle that runs from `first` to `last`. */
const wrapped = (value: number, first: number, last: number) => {
  const length = last - first + 1;
  return ((((value - first) % length) + length) % length) + first;
};

const rows = (textAt: (distance: number) => string) => ({
  previous: textAt(-1),
  current: textAt(0),
  next: textAt(1),
});

// Day 0 is the last one of the month before.
const daysIn = (year: number, month: number) => new Date(year, month, 0).getDate();

const readDate = (date: string) => {
  const [year = 0, month = 0, day = 0] = date.split('-').map(Number);
  return { year, month, day };
};

const writeDate = (year: number, month: number, day: number) =>
  `${year}-${twoDigits(month)}-${twoDigits(Math.min(day, daysIn(year, month)))}`;

/** A date one step on or back; the day gives way when the new month is shorter. */
export const stepDate = (date: string, part: 'day' | 'month' | 'year', direction: Direction) => {
  const { year, month, day } = readDate(date);
  if (part === 'day') return writeDate(year, month, wrapped(day + direction, 1, daysIn(year, month)));
  if (part === 'year') return writeDate(year + direction, month, day);
  const next = wrapped(month + direction, 1, 12);
  const leavesYear = Math.abs(next - month) > 1;
  return writeDate(leavesYear ? year + direction : year, next, day);
};

/** What the date wheel shows; `monthName` counts from 1. */
export const dateRows = (date: string, monthName: (month: number) => string) => {
  const { year, month, day } = readDate(date);
  return {
    day: rows((distance) => twoDigits(wrapped(day + distance, 1, daysIn(year, month)))),
    month: rows((distance) => monthName(wrapped(month + distance, 1, 12))),
    year: rows((distance) => String(year + distance)),
  };
};

const readTime = (time: string) => {
  const [hour = 0, minute = 0] = time.split(':').map(Number);
  return { hour, minute };
};

const writeTime = (hour: number, minute: number) => `${twoDigits(hour)}:${twoDigits(minute)}`;

const MINUTES = 5;

/** A time one step on or back; neither the half of the day nor the hour changes when a column starts over. */
export const stepTime = (time: string, part: 'hour' | 'minute', direction: Direction) => {
  const { hour, minute } = readTime(time);
  if (part === 'minute') return writeTime(hour, wrapped(minute + direction * MINUTES, 0, 59));
  return writeTime(wrapped((hour % 12) + direction, 0, 11) + (hour < 12 ? 0 : 12), minute);
};

export const isAfternoon = (time: string) => readTime(time).hour >= 12;

export const withHalfDay = (time: string, afternoon: boolean) => {
  const { hour, minute } = readTime(time);
  return writeTime((hour % 12) + (afternoon ? 12 : 0), minute);
};

/** What the time wheel shows, on a clock of twelve hours. */
export const timeRows = (time: string) => {
  const { hour, minute } = readTime(time);
  return {
    hour: rows((distance) => twoDigits(wrapped((hour % 12) + distance, 1, 12))),
    minute: rows((distance) => twoDigits(wrapped(minute + distance * MINUTES, 0, 59))),
  };
};
