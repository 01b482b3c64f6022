import { cleanDay, emptyDoc, parseDoc, withDay } from './cycleDoc';
import { isYmd } from './isYmd';

const today = '2026-03-10';

test.each([
  ['2024-02-29', true],
  ['2023-02-29', false],
  ['2024-2-01', false],
  ['2024-13-01', false],
  ['0999-01-01', false],
  [20240101, false],
])('%s is a date: %s', (value, expected) => expect(isYmd(value)).toBe(expected));

test.each([
  [{ flow: 'spotting', period: true }, { flow: 'spotting' }],
  [{ flow: 'flood', period: true, mood: 'fine' }, { period: true }],
  [{ symptoms: ['nausea', 'cramps', 'cramps', 'gout'] }, { symptoms: ['cramps', 'nausea'] }],
  [{ note: `  ${'a'.repeat(199)}🌷` }, { note: 'a'.repeat(199) }],
  [{ note: '   ', symptoms: [] }, null],
  ['a text', null],
])('of %j counts %j', (input, expected) => expect(cleanDay(input)).toEqual(expected));

test('days to come are not logged, and an emptied day is gone', () => {
  const doc = withDay(emptyDoc('asha'), today, { mood: 'good' }, today);
  expect(doc.days).toEqual({ [today]: { mood: 'good' } });
  expect(withDay(doc, '2026-03-11', { mood: 'good' }, today)).toBe(doc);
  expect(withDay(doc, today, { note: ' ' }, today).days).toEqual({});
});

test('a stored document gives what it holds of this member, and no more', () => {
  const stored = {
    ...emptyDoc('asha'),
    setup: { done: true, usualCycle: 28.5, usualPeriod: 5 },
    days: { '2026-02-30': { mood: 'good' }, '2026-02-28': { mood: 'good' }, '2026-03-01': { mood: 'odd' } },
  };
  expect(parseDoc(stored, 'asha')).toEqual({
    ...stored,
    setup: { done: true, usualCycle: null, usualPeriod: 5 },
    days: { '2026-02-28': { mood: 'good' } },
  });
  expect(parseDoc(stored, 'meera')).toBeNull();
  expect(parseDoc({ ...stored, v: 2 }, 'asha')).toBeNull();
});
