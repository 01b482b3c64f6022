import type { Medication } from '../../../../api/reminders/medications';
import { adherenceLine, daysLabel, detailLine, scheduleLine } from './cardWords';

test.each([
  [[6, 0, 3], 'Sun, Wed, Sat'],
  [[0, 1, 2, 3, 4, 5, 6], 'Every day'],
])('the days %j are "%s"', (days, label) => expect(daysLabel(days)).toBe(label));

test.each<[Partial<Medication>, string]>([
  [{ dosage: '500 mg', form: 'tablet', notes: 'After food · with water' }, '500 mg · tablet · After Food'],
  [{ dosage: '', form: null, notes: 'with water' }, 'No dose entered'],
])('%j reads "%s"', (medicine, line) => expect(detailLine(medicine as Medication)).toBe(line));

test('a medicine for one day names it', () => {
  const daysOfWeek = [0, 1, 2, 3, 4, 5, 6];
  const once = {
    repeatMode: 'once',
    scheduleTimes: ['08:00'],
    startDate: '2020-03-05',
    daysOfWeek,
  } as Medication;
  expect(scheduleLine(once)).toMatch(/ · One day only, 5 Mar 2020$/);
});

test('a history without a dose says when it begins', () => {
  const none = { days: 30, taken: 0, skipped: 0, missed: 0 };
  expect(adherenceLine(none)).toBe('Your history appears after your first scheduled reminder.');
  expect(adherenceLine({ ...none, missed: 2 })).toBe('Last 30 days: 0 taken, 0 skipped, 2 not logged');
});
