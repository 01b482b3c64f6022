import { QUICK_REPLIES, quickRepliesFor } from './prompts';

test.each([
  ['A meal before you sleep', 'nutrition'],
  ['You slept well: a good SLEEP', 'recovery'],
  ['Three sets of squats', 'training'],
  ['Hello', 'general'],
] as const)('after "%s" come questions on %s', (content, expected) => {
  expect(quickRepliesFor({ content, sources: [] })).toBe(QUICK_REPLIES[expected]);
});

test('after a number to call there is at most a way to say that all is well', () => {
  const after = (kind: string) =>
    quickRepliesFor({ content: 'Call 112', sources: [{ kind, label: 'Emergency number', value: '112' }] });
  expect(after('helpline')).toEqual([]);
  expect(after('call_now')).toEqual(['ui.recover.aiCoach.quickAllIsWell']);
});
