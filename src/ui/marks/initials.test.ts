import { initials } from './initials';

test.each([
  ['asha rao kumar', 'AK'],
  ['  Asha ', 'A'],
  ['प्रिया बेदी', 'पब'],
  ['𝒜nna 😀', '𝒜😀'],
  [' \t ', '?'],
  [undefined, '?'],
])('%j is shortened to %s', (name, short) => expect(initials(name)).toBe(short));
