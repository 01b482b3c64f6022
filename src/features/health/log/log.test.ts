import { applyLanguagePreference, fetchTexts } from '../../../i18n/translate';
import { afterSaving, canSave, type DayForm, EMPTY_DAY, entryOf, unreadField } from './dayLog';
import { entryFigures } from './entryFigures';
import { afterLogging, EMPTY_SESSION, sessionOf } from './mindfulnessForm';

jest.mock('../../../i18n/catalogueLoaders', () => ({
  catalogueLoaders: { hi: async () => ({ default: { recover: { metrics: { energy: 'ऊर्जा' } } } }) },
}));

const typed = (part: Partial<DayForm>): DayForm => ({ ...EMPTY_DAY, ...part });
/** Local time, west of Greenwich: in UTC it is the next day already. */
const EVENING = new Date(2025, 11, 18, 22);

test.each([
  ['nothing', {}, false, {}],
  ['spaces', { notes: '  ', soreness: ' ' }, false, {}],
  [
    'figures, and words in place of one',
    { restingHeartRate: ' 58 ', sleepHours: '7.5', soreness: 'very' },
    true,
    { restingHeartRate: 58, sleepHours: 7.5 },
  ],
  ['a decimal comma', { sleepHours: '7,5' }, true, { sleepHours: 7.5 }],
  // Sent, it would turn into null, which clears what is stored.
  ['an endless night', { sleepHours: 'Infinity' }, true, {}],
  ['more than the scale has', { soreness: '9' }, true, { soreness: 9 }],
  ['notes', { notes: ' slept well ' }, true, { notes: 'slept well' }],
  [
    'only bed times',
    { withTimes: true },
    true,
    {
      sleepStart: new Date(2025, 11, 17, 23).toISOString(),
      sleepEnd: new Date(2025, 11, 18, 7).toISOString(),
    },
  ],
])('an entry with %s', (_, part, isSavable, sent) => {
  const form = typed(part);
  expect(canSave(form)).toBe(isSavable);
  expect(entryOf(form, EVENING)).toEqual({ date: '2025-12-18', ...sent });
});

test('saving empties only what was saved', () => {
  const sent = typed({ restingHeartRate: '58', sleepHours: '7 h', notes: 'tired', withTimes: true });
  expect(afterSaving(sent, sent)).toEqual(typed({ sleepHours: '7 h' }));
  expect([unreadField(sent), unreadField(typed({ sleepHours: '7,5', soreness: ' ' }))]).toEqual([
    'sleepHours',
    undefined,
  ]);
  const meanwhile = {
    ...sent,
    restingHeartRate: '59',
    energyLevel: '4',
    notes: 'tired, sore',
    wakeTime: '06:30',
  };
  expect(afterSaving(meanwhile, sent)).toEqual(meanwhile);

  const session = { durationMinutes: '10', type: 'breathing', note: '' };
  expect(afterLogging(session, session)).toEqual(EMPTY_SESSION);
  expect(afterLogging({ ...session, durationMinutes: '5' }, session)).toEqual({
    ...EMPTY_SESSION,
    durationMinutes: '5',
  });
});

test.each([
  [' 5 ', 5],
  ['5.0', 5],
  ['0', undefined],
  ['2.5', undefined],
  ['-3', undefined],
  ['', undefined],
])('a session of "%s" minutes', (durationMinutes, minutes) => {
  expect(sessionOf({ durationMinutes, type: ' ', note: '' })?.durationMinutes).toBe(minutes);
});

test('an entry in a line', () => {
  const date = '2025-12-18';
  expect(entryFigures({ date, energyLevel: 3 })).toBe('Energy 3');
  expect(entryFigures({ date, restingHeartRate: 58, sleepHours: 7.25, hrvMs: 40, soreness: 2 })).toBe(
    '58bpm · 7.25h · 40ms',
  );
  expect(entryFigures({ date, notes: 'tired' })).toBe('—');
});

test('an entry in another language has no letter that only English readers know', async () => {
  await fetchTexts('hi');
  applyLanguagePreference('hi');
  expect(entryFigures({ date: '2025-12-18', energyLevel: 3 })).toBe('ऊर्जा 3');
  applyLanguagePreference();
});
