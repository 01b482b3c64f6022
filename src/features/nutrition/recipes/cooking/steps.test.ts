import { pressedTimer } from './cookTimer';
import { ingredientsInStep } from './ingredientsInStep';
import { proteinToday } from './proteinToday';
import { stepTimerSeconds } from './stepTimerSeconds';

test.each([
  ['Simmer for 10 minutes', 600],
  ['Cook 5-7 minutes', 420],
  ['Cook 5 to 7 mins', 420],
  ['Fry 5 – 6 min', 360],
  ['Cook 5 TO 7 Min', 420],
  ['Stir for 10minutes', 600],
  ['Bake 1.5 hours', 5400],
  ['Rest 30 sec', 30],
  ['Rest 0.4 sec', 0],
  ['Boil 2-3 hours', 10_800],
  ['Cook 180 minutes', 10_800],
  ['Cook 181 minutes', null],
  ['Marinate 4 hours', null],
  ['Soak 8 hours, then boil 20 minutes', null],
  ['Cook 1 1/2 hours', 7200],
  ['Add 2 mint leaves', null],
  ['Cook 10 m', null],
  ['Take out 3 minutely chopped chillies', null],
])('"%s" takes %s seconds', (step, seconds) => {
  expect(stepTimerSeconds(step)).toBe(seconds);
});

test.each([
  ['Eggs', 'Beat the egg.', true],
  ['Egg', 'Beat the egg.', false],
  ['Spices', 'Add the spices.', true],
  ['Spices', 'Add the spice.', false],
  ['Green chillies', 'Slit the chilli.', true],
  ['Green chillies', 'Stir in the green peas.', false],
  ['Onion, finely chopped', 'Chop the coriander finely.', true],
  ['Tomatoes', 'Add tomato and cook.', true],
  ['Rice (basmati)', 'Price the rices_', false],
  ['Ghee', 'Heat GHEE in a pan.', true],
])('%s in "%s": %s', (name, step, isUsed) => {
  expect(ingredientsInStep(step, [{ name }])).toHaveLength(isUsed ? 1 : 0);
});

test('the ingredients of a step come in the order of the recipe', () => {
  const recipe = [{ name: 'Onion' }, { name: 'Paneer' }, { name: 'Ghee' }];
  expect(ingredientsInStep('Heat the ghee and fry the onions.', recipe)).toEqual([recipe[0], recipe[2]]);
});

const eaten = (...grams: (number | null)[]) => grams.map((proteinG) => ({ proteinG }) as never);

test.each([
  ['a meal covers no more than is left', eaten(100, 20), { left: 30, covers: 30 }],
  ['a meal without macros counts as none', eaten(null, 20), { left: 130, covers: 43 }],
  ['more than the target leaves nothing', eaten(160), { left: 0, covers: 0 }],
])('protein: %s', (_, meals, expected) => {
  expect(proteinToday(150, meals, 42.6)).toEqual(expected);
});

test('a timer is held, goes on with what was left, and starts anew when the time is up', () => {
  const NOON = Date.parse('2026-03-10T12:00:00Z');
  const at = (seconds: number) => NOON + seconds * 1000;
  const running = pressedTimer(null, 300, at(0));
  expect(running?.endsAt).toBe(at(300));
  const held = pressedTimer(running, 300, at(100));
  expect(held).toMatchObject({ secondsLeft: 200, endsAt: null });
  expect(pressedTimer(held, 300, at(1000))?.endsAt).toBe(at(1200));
  expect(pressedTimer(running, 300, at(400))?.endsAt).toBe(at(700));
});
