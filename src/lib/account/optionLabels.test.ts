import { showTextKeys } from '../../i18n/translate';
import { levelAfterFirstWorkout, TRAINING_LEVEL_LABEL } from '../training/trainingLevel';
import { DIET_TYPES, optionLabel, serviceTypeLabel } from './optionLabels';

test('only words of the tables have a label; others stay as they are', () => {
  const words = ['Heart Condition', 'heart condition', 'Keto', 'constructor'];
  expect(words.map(optionLabel)).toEqual(words);
  expect(['fitness', 'combined'].map(serviceTypeLabel)).toEqual(['fitness', 'combined']);
});

test.each([
  ['beginner', 'easy', 'intermediate'],
  ['advanced', 'easy', 'advanced'],
  ['beginner', 'hard', 'beginner'],
  ['advanced', 'hard', 'intermediate'],
  ['intermediate', 'about_right', 'intermediate'],
  [undefined, 'easy', 'intermediate'],
] as const)('a first workout of someone %s that felt %s leads to %s', (level, feel, next) =>
  expect(levelAfterFirstWorkout(level, feel)).toBe(next),
);

test('texts are looked up when they are read, so that a new language shows at once', () => {
  const read = () => [DIET_TYPES[1]?.subtitle, optionLabel('Vegan'), TRAINING_LEVEL_LABEL.advanced];
  expect(read()).toEqual(['No meat, fish, eggs or milk', 'Vegan', 'Advanced']);
  showTextKeys(true);
  expect(read()).toEqual([
    'ui.lib.healthFoodOptions.veganSubtitle',
    'ui.lib.optionLabels.vegan',
    'ui.lib.trainingLevel.advanced',
  ]);
  showTextKeys(false);
});
