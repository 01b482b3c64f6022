import { queryClient } from '../../api/cache/queryClient';
import { NUTRITION_TARGETS_KEY } from '../../api/nutrition/nutritionTargets';
import { translate } from '../../i18n/translate';
import { LEARN_MORE } from './learnMore';

afterEach(() => queryClient.clear());

const own = { calories: 102_160, proteinG: 102, carbsG: 303, fatG: 60, isDefault: false };

test.each([
  ['nobody in particular', undefined, /^These are general daily targets/, '2,000 kcal'],
  ['the member', own, /^These daily targets are worked out from your body/, '1,02,160 kcal'],
  ['a coach', { ...own, setByCoach: true }, /^Your coach set these targets/, '1,02,160 kcal'],
  [
    'a coach with a name',
    { ...own, setByCoach: true, coach: { fullName: 'Anita Menon' } },
    /^Your coach Anita Menon set/,
    '1,02,160 kcal',
  ],
])('daily targets tell whose they are: those of %s', (_, targets, description, calories) => {
  queryClient.setQueryData(NUTRITION_TARGETS_KEY, targets);
  const topic = LEARN_MORE.daily_targets(translate);
  expect(topic.description).toMatch(description);
  expect(topic.facts[0]).toEqual({ label: 'Calories', value: calories });
});
