import type { DoseStatus, DueDose, Medication } from '../../../api/reminders/medications';
import type { Reminder, ReminderCategory } from '../../../api/reminders/reminders';
import type { Routine } from '../../../api/training/routines';
import { dateLocale, translate } from '../../../i18n/translate';
import { addDays } from '../../../lib/dates/calendarDates';
import { englishClock } from '../../../lib/dates/englishDates';
import { formatDate } from '../../../lib/dates/formatDate';
import { DAY_NAMES } from '../../../lib/dates/weekdays';
import { isScheduledOn } from '../../../lib/reminders/isScheduledOn';
import { oneDayOnly } from '../dates/reminderDates';
import { dueStatusLabel, isOpen } from '../medicines/dueStatus';

export type AgendaItem = {
  key: string;
  title: string;
  subtitle: string;
  /** After midnight; routines have no time. */
  minutes?: number;
  category: ReminderCategory | 'medication' | 'routine';
  /** Whether its switch is on, where it has one. */
  enabled?: boolean;
  doseStatus?: DoseStatus;
} & (
  | { kind: 'reminder'; reminder: Reminder }
  /** Of a dose, the medicine may have been deleted since. */
  | { kind: 'medication'; id: string }
  | { kind: 'routine' }
);

export type AgendaDay = { label: string; date: string; items: AgendaItem[] };

const DAYS_AHEAD = 6;

const joined = (...parts: (string | false | undefined)[]) => parts.filter(Boolean).join(' · ');

const formatMinutes = (minutes: number) => englishClock(Math.floor(minutes / 60), minutes % 60);

export const describeDays = (daysOfWeek: readonly number[]) => {
  const days = [...daysOfWeek].sort();
  if (days.length === DAY_NAMES.length) return translate('ui.lib.agenda.daily');
  if (days.join() === '1,2,3,4,5') return translate('ui.lib.agenda.weekdays');
  if (days.join() === '0,6') return translate('ui.lib.agenda.weekends');
  return days
    .flatMap((day) => (DAY_NAMES[day] ? translate(`ui.lib.agenda.day${DAY_NAMES[day]}`) : []))
    .join(' ');
};

const inOrder = (items: AgendaItem[]) =>
  items.sort(
    (one, other) =>
      (one.minutes ?? Number.POSITIVE_INFINITY) - (other.minutes ?? Number.POSITIVE_INFINITY) ||
      one.title.localeCompare(other.title),
  );

const reminderItem = (reminder: Reminder): AgendaItem => {
  const minutes = reminder.hour * 60 + reminder.minute;
  return {
    key: `reminder-${reminder.id}`,
    kind: 'reminder',
    reminder,
    title: reminder.label,
    subtitle: joined(formatMinutes(minutes), describeDays(reminder.daysOfWeek)),
    minutes,
    category: reminder.category,
    enabled: reminder.isEnabled,
  };
};

const medicationItems = (medication: Medication): AgendaItem[] => {
  const { id, name, scheduleTimes, daysOfWeek, isActive, repeatMode, startDate } = medication;
  const days = repeatMode === 'once' ? oneDayOnly(startDate) : describeDays(daysOfWeek);
  return scheduleTimes.map((time) => {
    const [hours, rest] = time.split(':').map(Number);
    const minutes = (hours || 0) * 60 + (rest || 0);
    return {
      key: `med-${id}-${time}`,
      kind: 'medication',
      id,
      title: name,
      subtitle: joined(formatMinutes(minutes), days),
      minutes,
      category: 'medication',
      enabled: isActive,
    };
  });
};

const routineItem = ({ id, name, exercises }: Routine): AgendaItem => ({
  key: `routine-${id}`,
  kind: 'routine',
  title: name,
  subtitle: translate('ui.lib.agenda.savedRoutine', { count: exercises.length }),
  category: 'routine',
});

const doseItem = (dose: DueDose): AgendaItem => {
  const due = new Date(dose.scheduledFor);
  const minutes = due.getHours() * 60 + due.getMinutes();
  return {
    key: `dose-${dose.medicationId}-${dose.scheduledFor}`,
    kind: 'medication',
    id: dose.medicationId,
    title: dose.name,
    subtitle: joined(
      formatMinutes(minutes),
      dose.dosage,
      dose.status === 'missed' && dueStatusLabel(dose),
      dose.status === 'snoozed' && translate('ui.lib.agenda.snoozed'),
    ),
    minutes,
    category: 'medication',
    doseStatus: dose.status,
  };
};

/** Reminders of the day, also those switched off, and the doses still open. */
export const composeToday = (
  reminders: readonly Reminder[],
  doses: readonly DueDose[],
  medications: readonly Medication[],
  today: string,
) => {
  const isActive = ({ medicationId }: DueDose) =>
    medications.find(({ id }) => id === medicationId)?.isActive ?? true;
  return inOrder([
    ...reminders.filter((reminder) => isScheduledOn(reminder, today)).map(reminderItem),
    ...doses.filter(isOpen).map((dose) => ({ ...doseItem(dose), enabled: isActive(dose) })),
  ]);
};

const dayLabel = (date: string, daysAhead: number) =>
  daysAhead === 1
    ? translate('ui.lib.agenda.tomorrow')
    : formatDate(`${date}T12:00:00`, dateLocale(), { weekday: 'long', month: 'short', day: 'numeric' });

export const composeUpcoming = (
  reminders: readonly Reminder[],
  medications: readonly Medication[],
  today: string,
): AgendaDay[] =>
  Array.from({ length: DAYS_AHEAD }, (_, index) => index + 1)
    .map((daysAhead) => {
      const date = addDays(today, daysAhead);
      const items = inOrder([
        ...reminders.filter((each) => each.isEnabled && isScheduledOn(each, date)).map(reminderItem),
        ...medications.filter((each) => each.isActive && isScheduledOn(each, date)).flatMap(medicationItems),
      ]);
      return { label: dayLabel(date, daysAhead), date, items };
    })
    .filter(({ items }) => items.length > 0);

/** All that returns. */
export const composeScheduled = (
  reminders: readonly Reminder[],
  medications: readonly Medication[],
  routines: readonly Routine[],
) =>
  inOrder([
    ...reminders.map(reminderItem),
    ...medications.filter(({ isActive }) => isActive).flatMap(medicationItems),
    ...routines.map(routineItem),
  ]);

/** The doses of today that are over. */
export const composeHistory = (doses: readonly DueDose[]) =>
  inOrder(doses.filter((dose) => !isOpen(dose)).map(doseItem));
