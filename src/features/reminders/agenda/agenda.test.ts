import type { DueDose, Medication } from '../../../api/reminders/medications';
import type { Reminder } from '../../../api/reminders/reminders';
import type { Routine } from '../../../api/training/routines';
import {
  type AgendaItem,
  composeHistory,
  composeScheduled,
  composeToday,
  composeUpcoming,
  describeDays,
} from './agenda';

const MONDAY = '2026-03-02';
const reminder = (label: string, fields: Partial<Reminder>) =>
  ({
    id: label,
    label,
    category: 'water',
    hour: 9,
    minute: 0,
    daysOfWeek: [1],
    isEnabled: true,
    ...fields,
  }) as Reminder;
const medicine = (name: string, fields: Partial<Medication>) =>
  ({
    id: name,
    name,
    scheduleTimes: ['08:00'],
    daysOfWeek: [1, 2, 3, 4, 5],
    startDate: '2026-01-01',
    isActive: true,
    ...fields,
  }) as Medication;
const dose = (name: string, time: string, status: DueDose['status'], dosage = '') =>
  ({
    medicationId: name,
    name,
    dosage,
    status,
    scheduledFor: new Date(`${MONDAY}T${time}`).toISOString(),
  }) as DueDose;
const lines = (items: AgendaItem[]) => items.map(({ title, subtitle }) => `${title}: ${subtitle}`);

test.each([
  [[6, 5, 4, 3, 2, 1, 0], 'Daily'],
  [[1, 2, 3, 4, 5], 'Weekdays'],
  [[6, 0], 'Weekends'],
  [[3, 1], 'Mon Wed'],
])('the days %j read "%s"', (days, text) => expect(describeDays(days)).toBe(text));

test('today has its reminders, also one switched off, and the doses still open', () => {
  const doses = [
    dose('Iron', '09:00', 'missed', '1 tablet'),
    dose('Zinc', '08:00', 'taken'),
    dose('Drops', '10:00', 'snoozed'),
  ];
  const reminders = [
    reminder('Water', { isEnabled: false }),
    reminder('Other day', { daysOfWeek: [2] }),
    reminder('Over', { endDate: '2026-03-01' }),
  ];
  const items = composeToday(reminders, doses, [medicine('Iron', { isActive: false })], MONDAY);
  expect(lines(items)).toEqual([
    'Iron: 9:00 AM · 1 tablet · Not logged',
    'Water: 9:00 AM · Mon',
    'Drops: 10:00 AM · Snoozed',
  ]);
  expect(items.map(({ enabled }) => enabled)).toEqual([false, false, true]);
  expect(lines(composeHistory(doses))).toEqual(['Zinc: 8:00 AM']);
});

test('the days ahead have what is switched on, until it ends', () => {
  const medicines = [
    medicine('Iron', { scheduleTimes: ['20:00', '08:00'] }),
    medicine('Ends', { endDate: '2026-03-04T00:00:00Z' }),
    medicine('Paused', { isActive: false }),
  ];
  const days = composeUpcoming([reminder('Off', { isEnabled: false, daysOfWeek: [2] })], medicines, MONDAY);
  expect(days.map(({ date, items }) => `${date} ${items.map(({ title }) => title).join()}`)).toEqual([
    '2026-03-03 Ends,Iron,Iron',
    '2026-03-04 Ends,Iron,Iron',
    '2026-03-05 Iron,Iron',
    '2026-03-06 Iron,Iron',
  ]);
  expect(days[0]?.label).toBe('Tomorrow');
});

test('routines come after everything with a time', () => {
  const routine = { id: 'r', name: 'Arms', exercises: [{}] } as Routine;
  expect(
    lines(composeScheduled([reminder('Late', { hour: 23 })], [medicine('Iron', {})], [routine])),
  ).toEqual(['Iron: 8:00 AM · Weekdays', 'Late: 11:00 PM · Mon', 'Arms: Saved routine · 1 exercise']);
});
