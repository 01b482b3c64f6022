import type { Reminder } from '../../../api/reminders/reminders';
import { medicineDraft } from '../medicines/form/medicineDraft';
import {
  asMedicine,
  canBeSaved,
  clockHour,
  hourAt,
  isAfternoon,
  isSameReminder,
  type ReminderDraft,
  reminderDraft,
  reminderInput,
  toggledDay,
} from './reminderDraft';

const TODAY = '2026-03-05';
const stored: Reminder = {
  id: 'tea',
  category: 'water',
  label: 'Tea',
  hour: 16,
  minute: 5,
  daysOfWeek: [1, 3],
  playSound: false,
  isEnabled: true,
  startDate: '2026-03-01T00:00:00Z',
  endDate: null,
};

test('a stored reminder goes back as it came, with plain dates', () => {
  const input = reminderInput({ ...reminderDraft(stored, TODAY), label: ' Green tea ' });
  expect(input).toEqual({ ...stored, id: undefined, label: 'Green tea', startDate: '2026-03-01' });
  expect(isSameReminder({ ...stored, label: 'Green tea' }, input)).toBe(true);
  expect(isSameReminder(stored, input)).toBe(false);
});

test.each<[string, Partial<Reminder>, string]>([
  ['no dates', { startDate: null }, TODAY],
  ['only an end that has passed', { startDate: null, endDate: '2026-02-01' }, '2026-02-01'],
  ['only an end to come', { startDate: null, endDate: '2026-04-01' }, TODAY],
])('with %s it starts on %#', (_name, dates, start) => {
  expect(reminderDraft({ ...stored, ...dates }, TODAY).startDate).toBe(start);
});

/** A Thursday. */
const NOON = new Date(`${TODAY}T12:00:00`);

test.each<[string, Partial<ReminderDraft>, boolean]>([
  ['every day', {}, true],
  ['a name of spaces', { label: ' ' }, false],
  ['no day', { daysOfWeek: [] }, false],
  ['a mistyped number of days', { dateError: 'No.' }, false],
  ['only today, when its time has passed', { endDate: TODAY }, false],
  ['only today, with a time to come', { endDate: TODAY, hour: 13 }, true],
  ['only today and tomorrow', { endDate: '2026-03-06' }, true],
  ['no such day until its end', { endDate: '2026-03-08', daysOfWeek: [1] }, false],
])('a new reminder with %s: %#', (_name, changes, isValid) => {
  const draft = { ...reminderDraft(undefined, TODAY), label: 'Tea', ...changes };
  expect(canBeSaved(draft, undefined, NOON)).toBe(isValid);
});

test('one that has rung may end, and can then still be corrected, but not be moved to a time that has passed', () => {
  const before = reminderDraft({ ...stored, daysOfWeek: [4], hour: 8 }, TODAY);
  expect(canBeSaved({ ...before, endDate: TODAY, label: 'Coffee' }, before, NOON)).toBe(true);
  expect(canBeSaved({ ...before, endDate: TODAY, hour: 9 }, before, NOON)).toBe(false);
});

test('a tap on a day adds it, and another one takes it away', () => {
  expect(toggledDay(toggledDay([1, 5], 1), 0)).toEqual([0, 5]);
});

test.each([
  [0, 12, false],
  [5, 5, false],
  [12, 12, true],
  [23, 11, true],
])('hour %i is %i on a clock', (hour, shown, afternoon) => {
  expect([clockHour(hour), isAfternoon(hour), hourAt(shown, afternoon)]).toEqual([shown, afternoon, hour]);
});

test('a reminder that turns out to be a medicine keeps its name, time and days', () => {
  const told = { label: ' Vitamin D', hour: 21, minute: 5, daysOfWeek: [0], endDate: '2026-04-05' };
  const medicine = medicineDraft(asMedicine({ ...reminderDraft(undefined, TODAY), ...told }), TODAY);
  expect(medicine).toMatchObject({
    name: 'Vitamin D',
    times: ['21:05'],
    repeatMode: 'selected',
    days: [0],
    startDate: TODAY,
    endDate: '2026-04-05',
  });
});

test('a name that is too long for a medicine is its note as well', () => {
  const label = `Thyroxine ${'with water, '.repeat(12)}never with coffee`;
  const begun = asMedicine({ ...reminderDraft(undefined, TODAY), label });
  const { name, note } = medicineDraft(begun, TODAY);
  expect([name, note]).toEqual([label.slice(0, 120), label]);
});
