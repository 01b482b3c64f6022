import type { DoseStatus, DueDose, Medication } from '../../../api/reminders/medications';
import { doseDetail, forgotten, todaysLists } from './dueLists';
import { dueStatusLabel, dueStatusTone } from './dueStatus';
import { nextChange, standingAt } from './standingAt';

const NOW = new Date('2026-03-05T08:00:00+05:30');
const dose = (time: string, status: DoseStatus, changes: Partial<DueDose> = {}): DueDose => ({
  medicationId: time,
  name: 'Metformin',
  dosage: '',
  scheduledFor: `2026-03-05T${time}:00+05:30`,
  status,
  ...changes,
});

test.each<[string, DoseStatus, string, string]>([
  ['08:01', 'pending', 'Upcoming', 'neutral'],
  ['08:00', 'pending', 'Due', 'accent'],
  ['05:00', 'missed', 'Not logged', 'warning'],
  ['09:00', 'snoozed', 'Snoozed', 'accent'],
  ['09:00', 'taken', 'Taken', 'success'],
  ['09:00', 'skipped', 'Skipped', 'neutral'],
])('at eight, the dose of %s that is %s is "%s"', (time, status, label, tone) => {
  const shown = dose(time, status);
  expect([dueStatusLabel(shown, NOW), dueStatusTone(shown, NOW)]).toEqual([label, tone]);
});

test('open doses come first, in their order; of yesterday only what nobody has marked', () => {
  const doses = [
    dose('21:00', 'pending'),
    dose('07:00', 'taken'),
    dose('06:00', 'missed'),
    dose('07:30', 'snoozed'),
    dose('05:00', 'skipped'),
  ];
  const times = (list: DueDose[]) => list.map(({ medicationId }) => medicationId);
  const { open, done } = todaysLists(doses);
  expect([times(open), times(done)]).toEqual([
    ['06:00', '07:30', '21:00'],
    ['05:00', '07:00'],
  ]);
  expect(times(forgotten(doses))).toEqual(['06:00']);
});

test('an older record still says with which meal it is taken', () => {
  const medicine = { id: '07:00', notes: 'Before food · with water', mealTiming: null } as Medication;
  expect(doseDetail(dose('07:00', 'taken'), [medicine])).toMatch(/ · Before Food$/);
  expect(doseDetail(dose('07:00', 'taken'))).not.toMatch('·');
});

test.each<[string, DueDose[], string | null]>([
  ['comes near', [dose('10:30', 'pending')], '08:30'],
  ['falls due', [dose('09:00', 'pending'), dose('21:00', 'pending')], '09:00'],
  ['has been due for two hours', [dose('07:00', 'pending'), dose('21:00', 'pending')], '09:00'],
  ['comes back', [dose('07:00', 'snoozed', { snoozedUntil: '2026-03-05T08:05:00+05:30' })], '08:05'],
  ['is done with', [dose('09:00', 'taken'), dose('05:00', 'missed')], null],
])('the list changes by itself when a dose %s', (_name, doses, time) => {
  expect(nextChange(doses, NOW)).toEqual(time && new Date(`2026-03-05T${time}:00+05:30`).toISOString());
});

test.each<[string, DueDose, DoseStatus]>([
  ['still due', dose('06:01', 'pending'), 'pending'],
  ['two hours late', dose('06:00', 'pending'), 'missed'],
  ['snoozed', dose('07:00', 'snoozed', { snoozedUntil: '2026-03-05T08:01:00+05:30' }), 'snoozed'],
  [
    'whose snooze is over',
    dose('07:00', 'snoozed', { snoozedUntil: '2026-03-05T08:00:00+05:30' }),
    'pending',
  ],
  ['taken long ago', dose('05:00', 'taken'), 'taken'],
])('without news from the server, a dose %s is told as it stands by now', (_name, before, status) => {
  expect(standingAt(before, NOW).status).toBe(status);
});

test('a dose is missed with its day', () => {
  const late = dose('', 'pending', { scheduledFor: '2026-03-04T23:30:00-05:00' });
  const statusAt = (time: string) => standingAt(late, new Date(`2026-03-${time}:00-05:00`)).status;
  expect([statusAt('04T23:59'), statusAt('05T00:00')]).toEqual(['pending', 'missed']);
});
