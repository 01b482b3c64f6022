import type { Medication } from '../../../../api/reminders/medications';
import {
  canBeSaved,
  isSameMedicine,
  type MedicineDraft,
  medicineDraft,
  medicineInput,
  withAnotherTime,
  withoutSelected,
  withRepeat,
  withTime,
} from './medicineDraft';

const TODAY = '2026-03-05';
const stored: Medication = {
  id: 'a',
  name: 'Metformin',
  dosage: '500 mg',
  form: 'tablet',
  scheduleTimes: ['09:00', '20:45'],
  daysOfWeek: [1, 3],
  startDate: '2026-03-01T00:00:00Z',
  endDate: '2026-04-01T00:00:00Z',
  notes: 'With water',
  isActive: false,
  repeatMode: 'selected',
  mealTiming: 'after_food',
  pushEnabled: true,
  soundEnabled: false,
  vibrationEnabled: true,
  detailedPreview: true,
};
const draftOf = (changes: Partial<MedicineDraft> = {}): MedicineDraft => ({
  ...medicineDraft(undefined, TODAY),
  name: 'Metformin',
  ...changes,
});

test('a stored medicine goes back as it came, with plain dates', () => {
  const input = medicineInput(medicineDraft(stored, TODAY), stored.form);
  const { id, ...fields } = stored;
  expect(input).toEqual({ ...fields, startDate: '2026-03-01', endDate: '2026-04-01' });
  expect(isSameMedicine(stored, input)).toBe(true);
  expect(isSameMedicine({ ...stored, scheduleTimes: ['09:00'] }, input)).toBe(false);
});

test('a new medicine is taken every morning from today on', () => {
  const input = medicineInput(draftOf({ name: ' Metformin ', dosage: '  ', note: '  ' }), null);
  expect(input).toMatchObject({
    name: 'Metformin',
    dosage: '',
    notes: null,
    scheduleTimes: ['08:00'],
    daysOfWeek: [0, 1, 2, 3, 4, 5, 6],
    startDate: TODAY,
    endDate: null,
    repeatMode: 'daily',
  });
});

test.each<[string, Partial<Medication>, Partial<MedicineDraft>]>([
  ['daily on five days', { repeatMode: 'daily', daysOfWeek: [1, 2, 3, 4, 6] }, { repeatMode: 'selected' }],
  ['without times', { scheduleTimes: [] }, { times: ['08:00'] }],
  ['taken once', { repeatMode: 'once' }, { repeatMode: 'once', endDate: null }],
  [
    'with the meal in its notes',
    { notes: 'After food · with water', mealTiming: null },
    { mealTiming: 'after_food', note: 'with water' },
  ],
])('a record %s opens as it is meant', (_name, record, draft) => {
  expect(medicineDraft({ ...stored, ...record }, TODAY)).toMatchObject(draft);
});

test('each time is changed by itself, and saved once and in order', () => {
  let draft = draftOf({ times: ['21:00'] });
  const change = (changes: Partial<MedicineDraft>) => {
    draft = { ...draft, ...changes };
  };
  change(withAnotherTime(draft));
  change(withAnotherTime(draft));
  change(withAnotherTime(draft));
  expect(draft).toMatchObject({ times: ['21:00', '20:00', '20:00', '20:00'], selected: 3 });
  change(withTime(draft, '07:30'));
  expect(medicineInput(draft, null).scheduleTimes).toEqual(['07:30', '20:00', '21:00']);
  change({ selected: 2 });
  change(withoutSelected(draft));
  expect(draft).toMatchObject({ times: ['21:00', '20:00', '07:30'], selected: 0 });
});

/** A Thursday. */
const NOON = new Date(`${TODAY}T12:00:00`);

test.each<[string, Partial<MedicineDraft>, boolean]>([
  ['a name of spaces', { name: '  ' }, false],
  ['no day', { repeatMode: 'selected', days: [] }, false],
  ['no day, where none is needed', { days: [] }, true],
  ['an end before the start', { endDate: '2026-03-04' }, false],
  ['an end that "once" does not use', { endDate: '2026-03-04', repeatMode: 'once', times: ['13:00'] }, true],
  ['a mistyped number of days', { dateError: 'No.' }, false],
  ['only today, when its time has passed', { repeatMode: 'once' }, false],
  ['only today, with a time to come', { repeatMode: 'once', times: ['08:00', '13:00'] }, true],
  ['only today, at this very minute', { repeatMode: 'once', times: ['12:00'] }, false],
  ['only tomorrow', { repeatMode: 'once', startDate: '2026-03-06' }, true],
  ['an end today, when its time has passed', { endDate: TODAY }, false],
  ['no such day until its end', { repeatMode: 'selected', days: [1], endDate: '2026-03-08' }, false],
])('a new medicine with %s: %#', (_name, changes, isValid) => {
  expect(canBeSaved(draftOf(changes), undefined, NOON)).toBe(isValid);
});

test('a medicine that was taken may end with the last dose of today, and its note can still be corrected', () => {
  const [daily, once] = [draftOf(), draftOf({ repeatMode: 'once' })];
  expect(canBeSaved({ ...daily, endDate: TODAY }, daily, NOON)).toBe(true);
  expect(canBeSaved({ ...daily, endDate: TODAY, times: ['09:00'] }, daily, NOON)).toBe(false);
  expect(canBeSaved({ ...once, note: 'With water' }, once, NOON)).toBe(true);
  expect(canBeSaved(once, daily, NOON)).toBe(false);
});

test('an error in the dates stays as long as the picker shows it', () => {
  const draft = draftOf({ dateError: 'No.' });
  expect(withRepeat(draft, 'daily').dateError).toBe('No.');
  expect(withRepeat(draft, 'selected').dateError).toBe('No.');
  expect(withRepeat(draft, 'once').dateError).toBeNull();
});

test('one that is taken once ends on its day', () => {
  const input = medicineInput(draftOf({ repeatMode: 'once', endDate: '2026-04-01', days: [1] }), null);
  expect(input).toMatchObject({ startDate: TODAY, endDate: TODAY, daysOfWeek: [0, 1, 2, 3, 4, 5, 6] });
});
