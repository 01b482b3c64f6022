import type { RecoveryEntry } from '../../../api/health/recovery';
import { localDateString } from '../../../lib/dates/localDate';
import { readNumber } from '../../../lib/typedNumbers';
import { clock } from '../../../platform/clock';
import { bedWakeTimes } from '../sleep/statistics/bedTimes';

export const NUMBER_FIELDS = [
  'restingHeartRate',
  'sleepHours',
  'hrvMs',
  'soreness',
  'energyLevel',
] as const satisfies (keyof RecoveryEntry)[];

export type NumberField = (typeof NUMBER_FIELDS)[number];

/** What the member has typed about the day. */
export type DayForm = Record<NumberField | 'notes', string> & {
  withTimes: boolean;
  /** HH:MM, like the wake time. */
  bedTime: string;
  wakeTime: string;
};

export const EMPTY_DAY: DayForm = {
  restingHeartRate: '',
  sleepHours: '',
  hrvMs: '',
  soreness: '',
  energyLevel: '',
  notes: '',
  withTimes: false,
  bedTime: '23:00',
  wakeTime: '07:00',
};

export const canSave = (form: DayForm) =>
  form.withTimes || [...NUMBER_FIELDS, 'notes' as const].some((field) => form[field].trim() !== '');

const isUnread = (text: string) => text.trim() !== '' && readNumber(text) === undefined;

/** The first field that holds no number. */
export const unreadField = (form: DayForm) => NUMBER_FIELDS.find((field) => isUnread(form[field]));

/** What can't be read stays out of the entry, and with it what is stored of it. */
export const entryOf = (form: DayForm, now = clock.now()): RecoveryEntry => {
  const entry: RecoveryEntry = { date: localDateString(now) };
  for (const field of NUMBER_FIELDS) {
    const value = readNumber(form[field]);
    if (value !== undefined) entry[field] = value;
  }
  if (form.notes.trim()) entry.notes = form.notes.trim();
  return form.withTimes ? { ...entry, ...bedWakeTimes(form.bedTime, form.wakeTime, now) } : entry;
};

/** The form once `sent` is saved: what couldn't be read, and what was typed meanwhile, is still there. */
export const afterSaving = (form: DayForm, sent: DayForm): DayForm => {
  const left = { ...form };
  for (const field of NUMBER_FIELDS) {
    if (form[field] === sent[field] && readNumber(sent[field]) !== undefined) left[field] = '';
  }
  if (form.notes === sent.notes) left.notes = '';
  const sameTimes = form.bedTime === sent.bedTime && form.wakeTime === sent.wakeTime;
  if (sent.withTimes && sameTimes) left.withTimes = false;
  return left;
};
