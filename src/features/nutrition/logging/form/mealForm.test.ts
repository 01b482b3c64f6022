import { draftSnapshot, parseDraft } from './mealDraft';
import {
  EMPTY_FORM,
  effectiveCalories,
  formFromProduct,
  isComplete,
  type MealForm,
  toInt,
  typedCalories,
  typedMeal,
} from './mealForm';

test.each([
  ['12.7', 12],
  [' 8 g', 8],
  ['-4', 0],
  ['', 0],
  ['9'.repeat(400), 0],
])('%j counts as %i', (text, value) => expect(toInt(text)).toBe(value));

test.each<[Partial<MealForm>, number, boolean]>([
  [{ calories: '420' }, 420, true],
  [{ protein: '10', carbs: '20', fat: '5' }, 165, true],
  [{ calories: '0', protein: '10' }, 0, false],
  [{ calories: '0.4', protein: '0.1' }, 0, false],
  [{ name: ' ', calories: '420' }, 420, false],
])('%j has %i kcal', (texts, calories, complete) => {
  const form = { ...EMPTY_FORM, name: 'Thali', ...texts };
  expect(effectiveCalories(form)).toBe(calories);
  expect(isComplete(form)).toBe(complete);
});

test('a scanned product is sent in whole figures, a typed meal without grams that nobody gave', () => {
  const figures = { calories: 52.5, proteinG: 3.9, carbsG: 0, fatG: 1 };
  const product = { name: 'Oat drink', brand: 'Haldi & Oak', basis: 'serving' as const, ...figures };
  expect(typedMeal('snack', formFromProduct(product))).toEqual({
    mealType: 'snack',
    name: 'Oat drink (Haldi & Oak)',
    calories: 52,
    proteinG: 3,
    carbsG: 0,
    fatG: 1,
  });
  const typed = { ...EMPTY_FORM, name: ' Thali ', calories: typedCalories('1a2b3c4d5e6') };
  expect(typedMeal('lunch', typed)).toEqual({ mealType: 'lunch', name: 'Thali', calories: 12345 });
  // The server takes no name of any length, and a search may be long.
  expect(typedMeal('lunch', { ...typed, name: 'Thali '.repeat(80) }).name).toHaveLength(119);
  expect(typedMeal('lunch', { ...typed, name: `a${'🍛'.repeat(60)}` }).name).toBe(`a${'🍛'.repeat(59)}`);
});

const attemptedAt = '2026-05-05T12:00:00.000Z';

test('a stored draft is taken only whole, and is the same whenever it was sent', () => {
  const draft = { ...EMPTY_FORM, name: 'Thali', mealType: 'lunch' as const };
  expect(parseDraft({ ...draft, attemptedAt })).toEqual({ ...draft, attemptedAt });
  expect(parseDraft({ ...draft, attemptedAt: 'noon' })).toEqual({ ...draft, attemptedAt: null });
  expect([parseDraft(null), parseDraft('x'), parseDraft({ ...draft, mealType: 'brunch' })]).toEqual([
    null,
    null,
    null,
  ]);
  expect(parseDraft({ ...draft, fat: 3 })).toBeNull();
  expect(draftSnapshot({ ...draft, name: 'Thali ' })).not.toBe(draftSnapshot(draft));
});
