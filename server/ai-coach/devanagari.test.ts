import assert from 'node:assert/strict';
import { test } from 'node:test';
import { inLatinLetters } from './devanagari';

test('Hindi letters are read as members write the same in English ones, loaned words and full stops too', () => {
  for (const [hindi, latin] of [
    ['वह गिर गई। मशीन बंद है।', 'woh gir gayi. machine band hai.'],
    ['चाहिए, लिए, जाएगा, नए', 'chahiye, liye, jayega, naye'],
    ['अच्छा रहता है, चाहता नहीं', 'accha rehta hai, chahta nahi'],
    ['भाई को हुई खाँसी', 'bhai ko hui khansi'],
    ['ग्लूकोज 45 है, पल्स ७२', 'glucose 45 hai, pulse 72'],
  ] as const) {
    assert.equal(inLatinLetters(hindi), latin);
  }
});
