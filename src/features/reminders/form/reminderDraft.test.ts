import type { Reminder } from '../../../api/reminders/reminders';
import {
  canBeSaved,
  clockHour,
  hourAt,
  isAfternoon,
  isSameReminder,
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

test('it is saved with a name, a day and dates in their order', () => {
  const draft = reminderDraft(undefined, TODAY);
  expect(canBeSaved(draft)).toBe(false);
  const named = { ...draft, label: 'Tea' };
  expect(canBeSaved(named)).toBe(true);
  expect(canBeSaved({ ...named, daysOfWeek: [] })).toBe(false);
  expect(canBeSaved({ ...named, dateError: 'No.' })).toBe(false);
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
