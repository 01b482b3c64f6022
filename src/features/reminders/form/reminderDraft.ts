import type { NewReminder, Reminder } from '../../../api/reminders/reminders';
import { localDateString } from '../../../lib/dates/localDate';
import { MAX_TEXT_LENGTH } from '../../../lib/maxTextLength';
import { toggled } from '../../../lib/toggled';
import { truncateText } from '../../../lib/truncateText';
import { clock } from '../../../platform/clock';
import { clockText } from '../alerts/alert';
import { reminderAlerts } from '../alerts/reminderAlerts';
import { ymdOnly } from '../dates/reminderDates';
import { beginsAsBefore, hasDay, isOverOnceSaved } from './pastSchedules';

export type ReminderDraft = Omit<NewReminder, 'startDate' | 'endDate'> & {
  startDate: string;
  endDate: string | null;
  /** Why the dates can't be saved as they are. */
  dateError: string | null;
};

export const EVERY_DAY = [0, 1, 2, 3, 4, 5, 6];

/** What the form begins with; without a reminder it makes a new one. */
export const reminderDraft = (reminder: Reminder | undefined, today: string): ReminderDraft => {
  const { id, startDate, endDate, ...given } = reminder ?? {
    id: undefined,
    category: 'general',
    label: '',
    hour: 8,
    minute: 0,
    daysOfWeek: EVERY_DAY,
    playSound: true,
    isEnabled: true,
  };
  const end = ymdOnly(endDate);
  // One that is over began no later than it ended.
  const start = ymdOnly(startDate) ?? (end && end < today ? end : today);
  return { ...given, startDate: start, endDate: end, dateError: null };
};

/** What a new reminder that turns out to be a medicine has told already. */
export const asMedicine = ({ label, hour, minute, daysOfWeek, startDate, endDate }: ReminderDraft) => ({
  name: truncateText(label.trim(), MAX_TEXT_LENGTH.medicineName),
  // How to take it may stand at its end.
  notes: label.trim().length > MAX_TEXT_LENGTH.medicineName ? label.trim() : null,
  scheduleTimes: [clockText(hour, minute)],
  daysOfWeek,
  repeatMode: 'daily' as const,
  startDate,
  endDate,
});

export const reminderInput = ({ dateError, ...draft }: ReminderDraft): NewReminder => ({
  ...draft,
  label: draft.label.trim(),
});

export const storedInput = (reminder: Reminder) => reminderInput(reminderDraft(reminder, localDateString()));

const hasSchedule = ({ startDate, endDate, dateError, daysOfWeek }: ReminderDraft) =>
  !dateError && hasDay(daysOfWeek, { startDate, endDate });

const BEGINNING = ['hour', 'minute', 'daysOfWeek', 'startDate'] as const;
export const WHEN = [...BEGINNING, 'endDate'] as const;

/**
 * Whether its last time has passed, so that what is saved now would never ring. `before` is the reminder as it is stored; a
 * new one has none.
 */
export const neverRings = (draft: ReminderDraft, before?: ReminderDraft, now = clock.now()) => {
  if (!hasSchedule(draft) || beginsAsBefore(draft, before, BEGINNING)) return false;
  const reminder = { ...reminderInput(draft), id: '', isEnabled: true };
  return isOverOnceSaved((at) => reminderAlerts([reminder], at), now);
};

export const canBeSaved = (draft: ReminderDraft, before?: ReminderDraft, now = clock.now()) =>
  draft.label.trim() !== '' && hasSchedule(draft) && !neverRings(draft, before, now);

export const isSameReminder = (reminder: Reminder, sent: NewReminder) => {
  const saved = reminderInput(reminderDraft(reminder, ''));
  return (Object.keys(sent) as (keyof NewReminder)[]).every(
    (field) => JSON.stringify(saved[field]) === JSON.stringify(sent[field]),
  );
};

const HALF_DAY = 12;

/** What a clock with twelve hours shows. */
export const clockHour = (hour: number) => hour % HALF_DAY || HALF_DAY;

export const isAfternoon = (hour: number) => hour >= HALF_DAY;

export const hourAt = (shown: number, afternoon: boolean) => (shown % HALF_DAY) + (afternoon ? HALF_DAY : 0);

export const toggledDay = (days: readonly number[], day: number) => toggled(days, day).sort();

export const isSameDays = (days: readonly number[], others: readonly number[]) =>
  days.length === others.length && others.every((day) => days.includes(day));
