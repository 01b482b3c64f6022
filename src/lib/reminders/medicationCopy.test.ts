import { lockScreenBody, lockScreenCopy, splitMedicationNotes } from './medicationCopy';

test.each([
  ['Before food · with water', null, 'before_food', 'with water'],
  ['Before food · with water', 'after_food', 'after_food', 'with water'],
  ['After food', null, 'after_food', ''],
  ['before food', null, null, 'before food'],
  ['Before food, always', 'before_food', 'before_food', 'Before food, always'],
  [null, null, null, ''],
] as const)('the notes %p of a medicine for %p', (notes, mealTiming, timing, note) =>
  expect(splitMedicationNotes({ notes, mealTiming })).toEqual({ mealTiming: timing, note }),
);

test.each([
  [true, ' Vitamin D ', 'Vitamin D'],
  [true, '  ', 'You have a scheduled reminder'],
  [false, 'Vitamin D', 'You have a scheduled reminder'],
])('with details %p, %p shows as %p on the lock screen', (details, name, line) => {
  const copy = lockScreenCopy(details, name);
  expect(copy.title).toBe('Quvera');
  expect(lockScreenBody(copy)).toBe(`${line}\nOpen Quvera to view details.`);
});
