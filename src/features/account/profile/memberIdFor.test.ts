import { memberIdFor } from './memberIdFor';

test.each([
  ['5f3c-9a2e', 'VL-5F3C9A'],
  ['ab-1', 'VL-AB1'],
  ['é–ß4', 'VL-4'],
  ['--', null],
  ['', null],
  [undefined, null],
])('the account %p has the member ID %p', (userId, memberId) => expect(memberIdFor(userId)).toBe(memberId));
