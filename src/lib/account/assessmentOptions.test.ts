import { toggleAllergen, toggleCondition } from './assessmentOptions';

test.each([
  [toggleCondition, ['Diabetes', 'Asthma'], 'None', ['None']],
  [toggleCondition, ['None'], 'None', []],
  [toggleCondition, ['None'], 'Prefer not to say', ['Prefer not to say']],
  [toggleCondition, ['Prefer not to say'], 'Diabetes', ['Diabetes']],
  [toggleCondition, ['Diabetes'], 'Asthma', ['Diabetes', 'Asthma']],
  [toggleCondition, ['Diabetes', 'Asthma'], 'Diabetes', ['Asthma']],
  [toggleAllergen, ['Dairy', 'Nuts'], 'None', ['None']],
  [toggleAllergen, ['None'], 'Dairy', ['Dairy']],
  [toggleAllergen, ['Nuts'], 'Nuts', []],
])('%p: with %j chosen, pressing %s leaves %j', (toggle, before, pressed, after) => {
  const list = [...before];
  expect(toggle(list, pressed)).toEqual(after);
  expect(list).toEqual(before);
});
