import { steppedDown, steppedUp } from './stepperValue';

test.each([
  { value: null, step: 2.5, down: 0, up: 2.5 },
  { value: 0.3, step: 0.1, down: 0.2, up: 0.4 },
  { value: 10, step: 1, down: 9, up: 10 },
  { value: 0, step: 1, down: 0, up: 1 },
  { value: 14, step: 1, down: 13, up: 10 },
])('$value by $step goes down to $down and up to $up', ({ value, step, down, up }) => {
  const scale = { step, min: 0, max: 10 };
  expect([steppedDown(value, scale), steppedUp(value, scale)]).toEqual([down, up]);
});
