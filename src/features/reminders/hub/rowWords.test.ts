import type { Medication } from '../../../api/reminders/medications';
import { dayText, medicineWords, timeText } from './rowWords';

const TODAY = '2026-03-05';
const medicine = {
  dosage: '500 mg',
  scheduleTimes: ['08:00', '21:00'],
  daysOfWeek: [1, 2, 3, 4, 5],
  repeatMode: 'selected',
  startDate: '2026-03-01',
  endDate: null,
  mealTiming: 'after_food',
} as Medication;
/** Phones differ in the blank before AM. */
const plain = (text: string) => text.replace(/\s/g, ' ');

test.each([
  [[0, 1, 2, 3, 4, 5, 6], 'Every day'],
  [[5, 4, 3, 2, 1], 'Weekdays'],
  [[6, 0], 'Weekends'],
  [[3, 1], 'Mon, Wed'],
  [[], ''],
])('days %j are "%s"', (days, words) => expect(dayText(days)).toBe(words));

test.each([
  [0, 5, '12:05 AM'],
  [12, 0, '12:00 PM'],
  [19, 5, '7:05 PM'],
])('%i:%i is %s', (hour, minute, words) => expect(timeText({ hour, minute })).toBe(words));

test.each<[string, Partial<Medication>, string, string | null, boolean]>([
  ['of weekdays', {}, '8:00 AM, 9:00 PM · Weekdays', null, false],
  ['that is over', { endDate: '2026-03-04' }, '8:00 AM, 9:00 PM · Weekdays', 'Ended', true],
  [
    'taken once, today',
    { repeatMode: 'once', startDate: TODAY },
    '8:00 AM, 9:00 PM · One day only, 5 Mar',
    null,
    false,
  ],
  [
    'taken once',
    { repeatMode: 'once', endDate: '2026-04-01' },
    '8:00 AM, 9:00 PM · One day only, 1 Mar',
    'Ended',
    true,
  ],
])('a medicine %s', (_name, changes, schedule, dates, hasEnded) => {
  const words = medicineWords({ ...medicine, ...changes }, TODAY);
  expect({ ...words, schedule: plain(words.schedule) }).toEqual({
    detail: '500 mg · After Food',
    schedule,
    dates,
    hasEnded,
  });
});

test('a medicine without a dose or a meal says so', () => {
  expect(medicineWords({ ...medicine, dosage: '', mealTiming: null }, TODAY).detail).toBe('No dose entered');
});
