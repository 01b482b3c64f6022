import type { CoachMessage } from '../../api/coaching/messages';
import { hasArrived, leftAfterSending } from './sentMessages';

const message = (id: string, content: string, sender: CoachMessage['sender'] = 'user'): CoachMessage => ({
  id,
  content,
  sender,
  createdAt: '2026-03-02T04:00:00.000Z',
  removed: false,
});

test.each<[string, CoachMessage[], boolean]>([
  ['nothing new', [message('1', 'Ok')], false],
  ['the same words, new', [message('1', 'Ok'), message('2', 'Ok')], true],
  ['the same words by the coach', [message('1', 'Ok'), message('2', 'Ok', 'coach')], false],
  ['other words', [message('1', 'Ok'), message('2', 'Okay')], false],
])('%s', (_, now, arrived) => expect(hasArrived('Ok', [message('1', 'Ok')], now)).toBe(arrived));

test.each([
  ['Hello', 'Hello', ''],
  ['Hello\nand one thing more', 'Hello', 'and one thing more'],
  ['Hullo, corrected meanwhile', 'Hello', 'Hullo, corrected meanwhile'],
])('of "%s" after sending "%s" there remains "%s"', (typed, sent, left) =>
  expect(leftAfterSending(typed, sent)).toBe(left),
);
