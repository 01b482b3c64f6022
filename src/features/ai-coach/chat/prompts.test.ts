import { QUICK_REPLIES, quickRepliesFor } from './prompts';

test.each([
  ['A meal before you sleep', 'nutrition'],
  ['You slept well: a good SLEEP', 'recovery'],
  ['Three sets of squats', 'training'],
  ['Hello', 'general'],
  [undefined, 'general'],
] as const)('after "%s" come questions on %s', (content, expected) => {
  expect(quickRepliesFor(content)).toBe(QUICK_REPLIES[expected]);
});
