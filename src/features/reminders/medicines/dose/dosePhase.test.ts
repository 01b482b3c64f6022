import type { DueDose } from '../../../../api/reminders/medications';
import { dayOfDose, findDose, phaseOf, phaseWords } from './dosePhase';

test('a dose is found by its medicine and its moment, however that is written', () => {
  const dose = { medicationId: 'a', scheduledFor: '2026-01-05T08:00:00+05:30' } as DueDose;
  const doses = [{ ...dose, medicationId: 'b' }, dose];
  expect(findDose(doses, 'a', '2026-01-05T02:30:00.000Z')).toBe(dose);
  expect(findDose(doses, 'a', '2026-01-05T08:00:00.000Z')).toBeUndefined();
  expect(findDose(doses, 'a', 'soon')).toBeUndefined();
});

test('after a flight, a dose is still the one of its date and time', () => {
  const before = '2026-01-05T21:00:00+05:30';
  const doses = ['15:30', '21:00'].map(
    (time) => ({ medicationId: 'a', scheduledFor: `2026-01-05T${time}:00+00:00` }) as DueDose,
  );
  expect(findDose(doses, 'a', before)).toBe(doses[1]);
  expect(dayOfDose('2026-01-05T08:00:00+05:30')).toBe('2026-01-05');
  // In New York, where the tests run.
  expect(dayOfDose('2026-01-05T02:30:00.000Z')).toBe('2026-01-04');
});

test('what nobody has marked is still due', () => {
  expect((['pending', 'missed', 'snoozed', 'taken', 'skipped'] as const).map(phaseOf)).toEqual([
    'due',
    'due',
    'snoozed',
    'taken',
    'skipped',
  ]);
});

test.each([
  ['  Asha   Verma', /^Asha, this is/],
  [' ', /^This is/],
  [undefined, /^This is/],
])('"%s" is greeted by the first word alone', (fullName, greeting) => {
  const dose = { status: 'missed', scheduledFor: '2026-01-05T08:00:00+05:30' } as const;
  expect(phaseWords(dose, fullName).subtitle).toMatch(greeting);
});

test.each([
  ['pending', 60, 'Upcoming'],
  ['pending', 0, 'Your reminder is due'],
  ['missed', -180, 'Not logged'],
  ['taken', -180, 'Marked as taken'],
] as const)('a dose that is %s and due in %i minutes has the title "%s"', (status, minutes, title) => {
  const scheduledFor = new Date(Date.now() + minutes * 60_000).toISOString();
  expect(phaseWords({ status, scheduledFor }).title).toBe(title);
});

test('a dose that was taken at another time is done, and nothing says that the member has skipped it', () => {
  const dose = { status: 'skipped', scheduledFor: '2026-01-05T08:00:00+05:30', loggedAt: null } as const;
  expect(phaseWords(dose).subtitle).toMatch(/^This dose is done/);
  expect(phaseWords({ ...dose, loggedAt: '2026-01-05T02:35:00.000Z' }).title).toBe('Marked as skipped');
});
