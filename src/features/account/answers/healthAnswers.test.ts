import { healthAnswersToEdit } from './healthAnswers';

test.each<[string, string[], string[], boolean | undefined, boolean]>([
  ['a condition with consent', ['Diabetes'], [], true, true],
  ['an injury with consent', [], ['Knees'], true, true],
  ['a consent that has been withdrawn', ['Diabetes'], ['Knees'], false, false],
  ['"None", whatever was consented to before', ['None'], [], true, false],
  ['no answers yet', [], [], undefined, false],
])('the consent after %s', (_, medicalConditions, injuries, healthDataConsent, consented) =>
  expect(healthAnswersToEdit({ medicalConditions, injuries, healthDataConsent }).consented).toBe(consented),
);

test('a stored condition is the listed one, however it is spelt', () =>
  expect(
    healthAnswersToEdit({ medicalConditions: ['heart condition', 'Heart Condition', 'Migraine'] }),
  ).toMatchObject({ medicalConditions: ['Heart Condition', 'Migraine'], injuries: [] }));
