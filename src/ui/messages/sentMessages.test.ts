import { hasArrived, leftAfterSending } from './sentMessages';
import type { ThreadMessage } from './threadMessage';

const message = (id: string, text: string, isOwn = true): ThreadMessage => ({
  id,
  text,
  isOwn,
  createdAt: '2026-03-02T04:00:00.000Z',
});

test.each<[string, ThreadMessage[], boolean]>([
  ['nothing new', [message('1', 'Ok')], false],
  ['the same words, new', [message('1', 'Ok'), message('2', 'Ok')], true],
  ['the same words by the other', [message('1', 'Ok'), message('2', 'Ok', false)], false],
  ['other words', [message('1', 'Ok'), message('2', 'Okay')], false],
])('%s', (_, now, arrived) => expect(hasArrived('Ok', [message('1', 'Ok')], now)).toBe(arrived));

test.each([
  ['Hello', 'Hello', ''],
  ['Hello\nand one thing more', 'Hello', 'and one thing more'],
  ['Hullo, corrected meanwhile', 'Hello', 'Hullo, corrected meanwhile'],
])('of "%s" after sending "%s" there remains "%s"', (typed, sent, left) =>
  expect(leftAfterSending(typed, sent)).toBe(left),
);
